import { QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { queryClient } from '@veltra/api/queryClient'
import { InternalApiClientProvider } from '@veltra/api/resourceClient/InternalApiClientProvider'
import { themeSelector } from '@veltra/app-shared/appShared'
import { StepUpTokenProvider } from '@veltra/security/StepUpTokenProvider'
import { TopBanners } from '@veltra/common-components/banners/TopBanners'
import { ScrollToTopProvider } from '@veltra/common-components/ScrollToTop'
import { AssetColorsProvider } from '@veltra/design/asset-icon'
import { NavBarProvider } from '@veltra/design/nav-bar/NavBarProvider'
import { ThemeProvider as PaletteProvider } from '@veltra/design/palette/ThemeProvider'
import { ThemeProvider } from '@veltra/design/theme'
import { assetColorsSelector } from '@veltra/market-data/assets'
import { GestureRoot } from '@veltra/platform/GestureRoot'
import { KeyboardRoot } from '@veltra/platform/KeyboardRoot'
import { internalApiClient } from '../api/internalApiClient'

/** What the screens and everything that lies over them rely on. */
export const Providers = ({ children }: { children: ReactNode }) => {
  const theme = useSelector(themeSelector)
  const assetColors = useSelector(assetColorsSelector)

  return (
    <QueryClientProvider client={queryClient}>
      <InternalApiClientProvider client={internalApiClient}>
        <GestureRoot style={styles.fill}>
          <KeyboardRoot>
            <ScrollToTopProvider>
              <ThemeProvider theme={theme === 'dark' ? 'dark' : 'light'}>
                <AssetColorsProvider value={assetColors}>
                  <PaletteProvider name={theme}>
                    <NavBarProvider defaultTop={<TopBanners />}>
                      <StepUpTokenProvider>{children}</StepUpTokenProvider>
                    </NavBarProvider>
                  </PaletteProvider>
                </AssetColorsProvider>
              </ThemeProvider>
            </ScrollToTopProvider>
          </KeyboardRoot>
        </GestureRoot>
      </InternalApiClientProvider>
    </QueryClientProvider>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
