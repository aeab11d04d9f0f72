declare module '@veltra/framework/moduleManager' {
  interface ModuleConfigurations {
    userAccount: {
      /** Tells support which app a request came from. */
      zendeskTagPrefix: string
    }
  }
}

export {}
