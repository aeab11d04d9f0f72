import { randomUUID } from 'node:crypto'
import type { DocumentRequirement, UploadedDocument } from '@veltra/api/operations/documents'
import type { Account } from '../accounts/demoAccounts'
import { profileOf, TIERS, type TierName } from '../accounts/profile'
import { createQuestionnaires } from './createQuestionnaires'
import { createUpload, REQUIRED, type NewUpload } from './documents'
import { QUESTIONNAIRE_OF_COUNTRY } from './questionnaires'

/** Seconds that the exchange takes to look at something. */
const REVIEW = 6

/** Its last four digits make a quick verification fail. */
const UNKNOWN_NUMBER = '0000'

type Introduction = {
  ssn?: string
  lastDigits?: string
  /** Asks for an account that needs no documents. */
  isQuick: boolean
}

/** The exchange decides it by then, unless a tester has done so before. */
type Decision = { time: number; decide: () => void }

/** How far a user has proved who they are, and what the exchange still wants to know. */
export function createVerification(account: Account) {
  const profile = profileOf(account)
  const questions = createQuestionnaires()
  const decisions: Decision[] = []
  /** What a tester has said to be in review waits for the tester, however long that takes. */
  const keptByTester = new Set<string>()
  const isProved = profile.tier >= TIERS.intermediate
  // Nobody gets that far without documents.
  const uploads: UploadedDocument[] = isProved
    ? REQUIRED.map(type => {
        const subType = type.sub_types?.[0]?.key ?? 0
        return createUpload(randomUUID(), { type, subType }, 'VERIFIED', account.created)
      })
    : []

  const reach = (bucket: TierName) => {
    if (TIERS[bucket] < profile.tier) return
    Object.assign(profile, { tier: TIERS[bucket], tier_bucket: bucket, tier_verified: true })
  }
  const decideIn = (now: number, decide: () => void) => decisions.push({ time: now + REVIEW, decide })

  const newestOf = ({ key }: DocumentRequirement) =>
    uploads.findLast(upload => upload.type_key === key && !upload.backof)
  const isVerified = ({ key }: DocumentRequirement) =>
    uploads.some(upload => upload.type_key === key && !upload.backof && upload.status === 'VERIFIED')

  const judge = (upload: UploadedDocument, status: string, reason?: string) => {
    upload.status = status
    upload.error_reasons = reason ? [reason] : []
    if (REQUIRED.every(isVerified)) reach('intermediate')
  }

  return {
    uploads,
    questions,
    /** Wants to know something. */
    ask(name: string): void {
      questions.ask(name)
      // The user has to say again who they are.
      if (name === 'identity')
        Object.assign(profile, { tier: 0, tier_bucket: 'none', tier_verifiable: false, tier_verified: false })
    },
    /** The user has told who they are. */
    introduce({ ssn, lastDigits, isQuick }: Introduction, now: number): void {
      if (profile.tier_bucket === 'express_failed' && ssn) decideIn(now, () => reach('incomplete'))
      if (profile.tier >= TIERS.incomplete) return
      questions.withdraw('identity')
      Object.assign(profile, { tier_verifiable: true, tier: TIERS.incomplete })
      const question = QUESTIONNAIRE_OF_COUNTRY[profile.country]
      if (question) questions.ask(question)
      const bucket = lastDigits === UNKNOWN_NUMBER ? 'express_failed' : 'express'
      const documented = REQUIRED.every(isVerified) ? 'intermediate' : 'incomplete'
      decideIn(now, () => reach(isQuick ? bucket : documented))
    },
    receive(upload: NewUpload, now: number): UploadedDocument {
      const { status, sub_type_key } = newestOf(upload.type) ?? {}
      const isCopy =
        !upload.backof && sub_type_key === upload.subType && (status === 'REVIEW' || status === 'VERIFIED')
      const received = createUpload(randomUUID(), upload, isCopy ? 'DUPLICATE' : 'REVIEW', now)
      uploads.push(received)
      decideIn(now, () => {
        if (received.status === 'REVIEW' && !keptByTester.has(received.type_code)) judge(received, 'VERIFIED')
      })
      return received
    },
    /** Plays the reviewer of the newest document of a kind. */
    review(code: string, status: string, reason?: string): boolean {
      const type = REQUIRED.find(it => it.code === code)
      const upload = type && newestOf(type)
      if (upload) judge(upload, status, reason)
      if (upload && status === 'REVIEW') keptByTester.add(code)
      return !!upload
    },
    /** Some document has to be handed in again. */
    hasFailed: () => REQUIRED.some(type => ['FAILED', 'INVALID'].includes(newestOf(type)?.status ?? '')),
    advance(now: number): void {
      const due = decisions.filter(({ time }) => time <= now)
      for (const decision of due) {
        decisions.splice(decisions.indexOf(decision), 1)
        decision.decide()
      }
    },
  }
}
