import { useFundingSelectedSDKMethod } from '../sdk/useFundingSDKStore'
import { PortableText } from './PortableText'

/** Gives what draws the warnings about the chosen deposit method. */
export const useRenderDepositWarnings = () => {
  const warnings = useFundingSelectedSDKMethod()?.texts.warningsPortableText ?? []
  return () => warnings.map((warning, place) => <PortableText key={place} value={warning} />)
}
