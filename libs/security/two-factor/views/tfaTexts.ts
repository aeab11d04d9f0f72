interface Failure {
  title?: string
  text?: string
}

/** What a prompt for a second factor says. Each method reads those that it needs. */
export interface TfaTexts {
  header: { title?: string; subtitle?: string; masterKeySubtitle?: string }
  footer: {
    havingTrouble?: string
    contactSupportButtonText?: string
    submitButtonText?: string
    changeMethodText?: string
  }
  text?: string
  textAndroid?: string
  label?: string
  placeholderText?: string
  pasteButtonText?: string
  invalidCodeError?: string
  invalidPasswordError?: string
  invalidYubikeyError?: Failure
  invalidPasskeyError?: Failure
}
