import * as baselRisk from '../../operations/baselRisk'
import * as documents from '../../operations/documents'
import * as kyc from '../../operations/kyc'
import * as locale from '../../operations/locale'
import * as thirdParty from '../../operations/thirdParty'
import * as tiers from '../../operations/tiers'
import { resourceOf } from '../resourceOf'

export class Basel extends resourceOf('basel', baselRisk) {}

export class Documents extends resourceOf('documents', documents) {}

export class Kyc extends resourceOf('kyc', kyc) {}

export class Locale extends resourceOf('locale', locale) {}

export class ThirdParty extends resourceOf('third-party', thirdParty, [
  'getAddressDetails',
  'getAddressPredictions',
]) {}

export class Tiers extends resourceOf('tiers', tiers, ['getTierTableInfo']) {}
