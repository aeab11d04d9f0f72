import { useImperativeHandle, useRef, type Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { WebView } from 'react-native-webview'

export type WebPageHandle = { inject: (script: string) => void }

export type WebPageProps = {
  ref?: Ref<WebPageHandle>
  uri: string
  title: string
  /** Runs in the page once it has loaded. */
  script?: string
  /** Takes the texts that the page posts. */
  onMessage?: (message: string) => void
  /** Called also after a load that has failed. */
  onLoadEnd?: () => void
  style?: StyleProp<ViewStyle>
}

/** A page inside a screen, as high as its view: it doesn't scroll. */
export const WebPage = ({ ref, uri, title, script, onMessage, onLoadEnd, style }: WebPageProps) => {
  const view = useRef<WebView>(null)
  useImperativeHandle(ref, () => ({ inject: text => view.current?.injectJavaScript(text) }))
  return (
    <WebView
      ref={view}
      source={{ uri }}
      injectedJavaScript={script}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onLoadEnd={onLoadEnd}
      javaScriptEnabled
      scrollEnabled={false}
      bounces={false}
      androidLayerType="hardware"
      originWhitelist={['*']}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      accessibilityLabel={title}
      style={style}
    />
  )
}
