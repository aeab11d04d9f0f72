/** Forms, articles and categories of the help centre that speak of signing in. */
export const SIGN_IN_SUPPORT_FORM_ID = '360000614072'
export const USING_AUTHENTICATOR_APP_SUPPORT_FORM_ID = '360000572186'
export const SECURITY_ARTICLES_CATEGORY_ID = '360000036266-Account-Security-Verification'
