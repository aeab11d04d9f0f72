/** Phones have nothing beside the app. */
export const usePressBeside = (_onPress?: () => void) => undefined
