import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('proofOfWork')

export const getPowChallenge = operation('getPowChallenge', 'GET /pow', { result: shape<string> })
