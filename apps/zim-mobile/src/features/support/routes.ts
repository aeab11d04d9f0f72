declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    /** The chat where the support desk's own can't run. */
    SupportChat: undefined
  }
}

export {}
