import * as notifications from '../../operations/notifications'
import * as proofOfWork from '../../operations/proofOfWork'
import * as sessions from '../../operations/sessions'
import { resourceOf, row } from '../resourceOf'

export class Session extends resourceOf(
  'session',
  { ...sessions, getTradeApiSession: row('GET /session/trade') },
  ['getFuturesApiSession', 'getTradeApiSession'],
) {}

export class Sessions extends resourceOf('sessions', sessions, ['deleteAllSessions']) {}

export class Slid extends resourceOf('slid', sessions) {}

export class Pow extends resourceOf('pow', proofOfWork) {}

export class Token extends resourceOf('token', notifications) {}
