import { withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins'

const AUTHENTICATOR_APPS = {
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': 'otpauth' } }],
}

/** Android tells whether other apps take a kind of link only to who has named it in the manifest. */
const withQueries: ConfigPlugin = config =>
  withAndroidManifest(config, file => {
    const [queries, ...rest] = file.modResults.manifest.queries
    const intent = [...(queries?.intent ?? []), AUTHENTICATOR_APPS]
    file.modResults.manifest.queries = [{ ...queries, intent }, ...rest]
    return file
  })

export default withQueries
