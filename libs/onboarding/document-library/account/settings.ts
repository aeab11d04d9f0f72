import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import { pickCamelCased } from '../toCamelCase'

/** The exchange tells more than the app has a use for. */
type Settings = AccountSettings & Readonly<Record<string, unknown>>

export const fromVIAAccountSettings = (source: AccountSettings) => {
  const settings = source as Settings
  const { kyc_flags: kycFlags = {} } = settings
  const group = (name: keyof Settings) => (settings[name] ?? {}) as Readonly<Record<string, unknown>>
  return {
    ...pickCamelCased(settings, [
      'account_id',
      'prev_account_id',
      'username',
      'country',
      'domain_name',
      'domain_master',
      'autologout',
      'email',
      'email_update_pending',
      'analytics_cookie',
      'settings_lock',
      'settings_lock_expiration',
      'tier',
      'lang_code',
      'timezone',
      'trade_direct',
      'trade_fiat',
      'trade_futures',
      'trade_margin',
      'trade_market',
      'trade_vc',
      'has_master_key',
      'has_tfa',
      'has_tfa_master_key',
      'has_tfa_trading',
      'has_tfa_funding',
      'tfa',
    ]),
    notificationFlags: pickCamelCased(group('notification_flags'), [
      'email_admin',
      'email_newsletter',
      'email_submit_reminder',
    ]),
    accessFlags: pickCamelCased(group('access_flags'), [
      'tfa_funds_add',
      'tfa_funds_withdraw',
      'tfa_trades_new',
      'tfa_trades_close',
      'tfa_trades_cancel',
    ]),
    accountFlags: pickCamelCased(group('account_flags'), [
      'disabled',
      'closed',
      'temp_disabled',
      'withdraw_hold',
      'bad_email',
    ]),
    kycFlags: {
      ...pickCamelCased(kycFlags, [
        'has_ubo',
        'is_corporate',
        'has_tier4_corporate',
        'has_tier4_individual',
        'tier4_open',
        'aed_enabled',
        'aed_rejected',
        'incomplete_verify',
      ]),
      fiatApplicant: kycFlags.user_kyc_tier2_fiat_applicant,
      fiatApproved: kycFlags.user_kyc_tier2_fiat_approved,
    },
    verificationFlags: pickCamelCased(group('verification_flags'), [
      'has_phone_verify',
      'need_phone_verify',
      'has_id_verify',
      'need_id_verify',
      'show_id_verify',
    ]),
    emailUpdate: pickCamelCased(group('email_update'), ['csrf_token', 'address', 'expiration', 'resend']),
    pgpKey: settings.pgp_key ?? '',
    showToS: settings.show_tos,
    userType: settings.usertype ?? 'exchange',
  }
}
