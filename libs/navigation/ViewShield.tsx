import { useNavigation as useReactNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { PressShield } from '@veltra/platform/PressShield'

/** Shields a screen each time it comes into view, also when what lay above it has gone. */
export const ViewShield = () => {
  const navigation = useReactNavigation()
  const [views, setViews] = useState(0)
  useEffect(() => navigation.addListener('focus', () => setViews(count => count + 1)), [navigation])
  return <PressShield key={views} />
}
