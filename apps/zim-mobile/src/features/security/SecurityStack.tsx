import { createStack } from '@veltra/navigation/createStack'
import { BasicModalLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const SetupFlow = lazyScreen(() => import('./signInFactor/components/SetupFlow').then(m => m.SetupFlow))

/** Panels of one kind share a file. */
const loadPanels = {
  cancel: () => import('./signInFactor/screens/cancelPanels'),
  tfa: () => import('./signInFactor/screens/tfaPanels'),
  disconnect: () => import('./devices/screens/disconnectPanels'),
  edit: () => import('./factors/screens/editPanels'),
  remove: () => import('./factors/screens/removePanels'),
}

/** Nothing leads back to the steps of a set-up that is done. */
const FINAL = { gestureEnabled: false }

const AppTfaStack = createStack(Routes.AppTfa, [
  [
    Routes.AppTfaQrCode,
    lazyScreen(() => import('./signInFactor/screens/AppTfaQrCode').then(m => m.AppTfaQrCode)),
  ],
  [
    Routes.AppTfaCodeInput,
    lazyScreen(() => import('./signInFactor/screens/AppTfaCodeInput').then(m => m.AppTfaCodeInput)),
  ],
  [
    Routes.AppTfaStoreCode,
    lazyScreen(() => import('./signInFactor/screens/AppTfaStoreCode').then(m => m.AppTfaStoreCode)),
    BasicModalLayout,
  ],
  [
    Routes.AppTfaSuccess,
    lazyScreen(() => import('./signInFactor/screens/AppTfaSuccess').then(m => m.AppTfaSuccess)),
    FINAL,
  ],
  [
    Routes.AppTfaCancelPanel,
    lazyScreen(() => loadPanels.cancel().then(m => m.AppTfaCancelPanel)),
    PanelLayout,
  ],
])

const SecurityKeyTfaStack = createStack(Routes.SecurityKeyTfa, [
  [
    Routes.SecurityKeyTfaIntroOne,
    lazyScreen(() =>
      import('./signInFactor/screens/SecurityKeyTfaIntroOne').then(m => m.SecurityKeyTfaIntroOne),
    ),
  ],
  [
    Routes.SecurityKeyTfaIntroTwo,
    lazyScreen(() =>
      import('./signInFactor/screens/SecurityKeyTfaIntroTwo').then(m => m.SecurityKeyTfaIntroTwo),
    ),
  ],
  [
    Routes.SecurityKeyTfaSuccess,
    lazyScreen(() =>
      import('./signInFactor/screens/SecurityKeyTfaSuccess').then(m => m.SecurityKeyTfaSuccess),
    ),
    FINAL,
  ],
  [
    Routes.SecurityKeyTfaCancelPanel,
    lazyScreen(() => loadPanels.cancel().then(m => m.SecurityKeyTfaCancelPanel)),
    PanelLayout,
  ],
])

const AppTfaStackComponent = () => (
  <SetupFlow>
    <AppTfaStack />
  </SetupFlow>
)

const SecurityKeyTfaStackComponent = () => (
  <SetupFlow>
    <SecurityKeyTfaStack />
  </SetupFlow>
)

/** All that lies behind the page on the account's security. */
export const SecurityStackComponent = createStack(Routes.SecurityStack, [
  [Routes.Tfas, lazyScreen(() => import('./signInFactor/screens/Tfas').then(m => m.Tfas))],
  [
    Routes.ChangePassword,
    lazyScreen(() => import('./overview/screens/ChangePassword').then(m => m.ChangePassword)),
  ],
  [Routes.Devices, lazyScreen(() => import('./devices/screens/Devices').then(m => m.Devices))],
  [Routes.AppTfa, AppTfaStackComponent, BasicModalLayout],
  [Routes.SecurityKeyTfa, SecurityKeyTfaStackComponent, BasicModalLayout],
  [
    Routes.NeedHelpWithTfaPanel,
    lazyScreen(() => loadPanels.tfa().then(m => m.NeedHelpWithTfaPanel)),
    PanelLayout,
  ],
  [
    Routes.DisconnectAllDevicesPanel,
    lazyScreen(() => loadPanels.disconnect().then(m => m.DisconnectAllDevicesPanel)),
    PanelLayout,
  ],
  [
    Routes.DisconnectDevicePanel,
    lazyScreen(() => loadPanels.disconnect().then(m => m.DisconnectDevicePanel)),
    PanelLayout,
  ],
  [Routes.ManageTfaPanel, lazyScreen(() => loadPanels.tfa().then(m => m.ManageTfaPanel)), PanelLayout],
  [Routes.RemoveTfaPanel, lazyScreen(() => loadPanels.tfa().then(m => m.RemoveTfaPanel)), PanelLayout],
  [
    Routes.SelfRecovery,
    lazyScreen(() => import('./overview/screens/SelfRecovery').then(m => m.SelfRecovery)),
  ],
  [
    Routes.SelfRecoveryApp,
    lazyScreen(() => import('./overview/screens/SelfRecoveryApp').then(m => m.SelfRecoveryApp)),
  ],
  [Routes.Passkeys, lazyScreen(() => import('./factors/screens/Passkeys').then(m => m.Passkeys))],
  [
    Routes.StaticPassword,
    lazyScreen(() => import('./factors/screens/StaticPassword').then(m => m.StaticPassword)),
  ],
  [
    Routes.RemovePasskeyPanel,
    lazyScreen(() => loadPanels.remove().then(m => m.RemovePasskeyPanel)),
    PanelLayout,
  ],
  [Routes.EditPasskeyPanel, lazyScreen(() => loadPanels.edit().then(m => m.EditPasskeyPanel)), PanelLayout],
  [
    Routes.RemoveStaticPasswordPanel,
    lazyScreen(() => loadPanels.remove().then(m => m.RemoveStaticPasswordPanel)),
    PanelLayout,
  ],
  [Routes.YubiKey, lazyScreen(() => import('./factors/screens/YubiKey').then(m => m.YubiKey))],
  [
    Routes.RemoveYubiKeyPanel,
    lazyScreen(() => loadPanels.remove().then(m => m.RemoveYubiKeyPanel)),
    PanelLayout,
  ],
  [Routes.EditYubiKeyPanel, lazyScreen(() => loadPanels.edit().then(m => m.EditYubiKeyPanel)), PanelLayout],
  [
    Routes.AuthenticatorApp,
    lazyScreen(() => import('./factors/screens/AuthenticatorApp').then(m => m.AuthenticatorApp)),
  ],
  [
    Routes.RemoveAuthenticatorAppPanel,
    lazyScreen(() => loadPanels.remove().then(m => m.RemoveAuthenticatorAppPanel)),
    PanelLayout,
  ],
  [
    Routes.EditAuthenticatorAppPanel,
    lazyScreen(() => loadPanels.edit().then(m => m.EditAuthenticatorAppPanel)),
    PanelLayout,
  ],
  [
    Routes.CannotRemoveLast2FAMethodPanel,
    lazyScreen(() => loadPanels.remove().then(m => m.CannotRemoveLast2FAMethodPanel)),
    PanelLayout,
  ],
  [
    Routes.AddAuthenticatorAppQRCode,
    lazyScreen(() =>
      import('./factors/screens/AddAuthenticatorAppQRCode').then(m => m.AddAuthenticatorAppQRCode),
    ),
  ],
  [
    Routes.AddAuthenticatorAppEnterCode,
    lazyScreen(() =>
      import('./factors/screens/AddAuthenticatorAppEnterCode').then(m => m.AddAuthenticatorAppEnterCode),
    ),
  ],
])
