import * as notifications from '../../operations/notifications'
import { anyPayload } from '../../operations/operationsOf'
import * as zendesk from '../../operations/zendesk'
import { CsrfContextId } from '../CsrfContextId'
import { resourceOf, row } from '../resourceOf'

export class ContactLists extends resourceOf(
  'contact-lists',
  {
    addContactToAddressBook: row('POST /contact-lists/{list}/contacts', {
      csrf: CsrfContextId.Addressbook,
      ...anyPayload,
    }),
    getContactFromAddressBook: row('GET /contact-lists/{list}/contacts/{contact_id}'),
    listContactsInAddressBook: row('GET /contact-lists/{list}/contacts'),
    removeContactFromAddressBook: row('DELETE /contact-lists/{list}/contacts/{contact_id}', {
      csrf: CsrfContextId.Addressbook,
    }),
  },
  ['listContactsInAddressBook'],
) {}

export class Email extends resourceOf('email', {
  emailTracking: row('POST /email/tracking', anyPayload),
  emailUnsubscribe: row('DELETE /email/subscription', anyPayload),
}) {}

export class Notifications extends resourceOf('notifications', notifications, [
  'getUserNotificationPreferences',
]) {}

export class Zendesk extends resourceOf('zendesk', zendesk, ['getZendeskJwt']) {}
