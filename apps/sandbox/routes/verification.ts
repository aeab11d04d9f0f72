import { signedIn } from '../http/route'

/** Both demo accounts are verified: no questionnaire waits for them and no document is missing. */
export const verificationRoutes = [
  signedIn.get('/kyc/flows', () => []),

  signedIn.get('/documents', () => ({
    documents_uploaded: [],
    documents_required: {},
    documents_optional: {},
    documents_conditional: {},
    file_upload_restrictions: { width_min: 600, height_min: 400, width_max: 10_000, height_max: 10_000 },
  })),
]
