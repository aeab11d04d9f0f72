import type { LinkingOptions, ParamListBase } from '@react-navigation/native'

/** On phones React Navigation follows the links itself. */
export const useLinksInBrowser = (_linking: LinkingOptions<ParamListBase>) => undefined
