import { QueryClientProvider } from '@tanstack/react-query'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { queryClient } from '@veltra/api/queryClient'
import { themeSelector } from '@veltra/app-shared/appShared'
import { assetColorsSelector } from '@veltra/market-data/assets'
import { AssetColorsProvider } from '@veltra/design/asset-icon'
import { ThemeProvider } from '@veltra/design/theme'
import { GestureRoot } from '@veltra/platform/GestureRoot'
import { AppNavigation } from '../navigation/AppNavigation'
import { initialiseApp } from '../startup/actions'
import { Dialogs } from './Dialogs'

export const AppBody = () => {
  const dispatch = useDispatch()
  const theme = useSelector(themeSelector) === 'dark' ? 'dark' : 'light'
  const assetColors = useSelector(assetColorsSelector)

  useEffect(() => {
    dispatch(initialiseApp())
  }, [dispatch])

  return (
    <QueryClientProvider client={queryClient}>
      <GestureRoot style={styles.fill}>
        <ThemeProvider theme={theme}>
          <AssetColorsProvider colors={assetColors}>
            <AppNavigation />
            <Dialogs />
          </AssetColorsProvider>
        </ThemeProvider>
      </GestureRoot>
    </QueryClientProvider>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
