import { operationsOf, outlivesSession, shape } from './operationsOf'

const operation = operationsOf('proofOfWork', outlivesSession)

export const getPowChallenge = operation('getPowChallenge', 'GET /pow', { result: shape<string> })
