import { View } from 'react-native'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { localOrigin } from '@veltra/platform/localOrigin'
import { YoutubeContainer } from '../video'

export const VideoGallery = () => (
  <Specimens title="explainer video">
    <View style={{ width: 348 }}>
      <YoutubeContainer link={`${localOrigin}/sandbox/video`} />
    </View>
  </Specimens>
)
