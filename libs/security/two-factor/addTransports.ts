import type { TwoFactorConfiguration, WebauthnChallenge } from '@veltra/api/operations/secondFactorRecords'

/** Tells for each key that may sign how the device reaches it, so that it asks for the right one. */
export const addTransports = (
  { publicKey }: WebauthnChallenge,
  options: readonly TwoFactorConfiguration[] = [],
): WebauthnChallenge => ({
  publicKey: {
    ...publicKey,
    allowCredentials: publicKey.allowCredentials?.map(descriptor => ({
      ...descriptor,
      transports: options.find(
        ({ type, data }) => type === 'webauthn' && data?.credential_id === descriptor.id,
      )?.data?.transports,
    })),
  },
})
