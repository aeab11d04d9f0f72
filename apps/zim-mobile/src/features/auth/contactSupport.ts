import { openNewTicket } from '@veltra/support/openNewTicket'

/** For who is signed out: the article that tells how to write to support. */
export const contactSupport = () => void openNewTicket()
