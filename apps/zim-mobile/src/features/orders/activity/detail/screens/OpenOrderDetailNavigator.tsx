import { Toast } from '@veltra/common-components/toast'
import { Screen } from '@veltra/design/screen'
import { Routes } from '@veltra/navigation/Routes'
import { createTopTabNavigator } from '@veltra/navigation/tabs/createTopTabNavigator'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useParams } from '@veltra/navigation/useParams'
import { ConditionalOrders } from '../components/ConditionalOrders'
import { EditOrderFormContainer } from '../components/EditOrderFormContainer'
import { OpenOrderDetail } from '../components/OpenOrderDetail'
import { OpenOrderTabBar } from '../components/OpenOrderTabBar'
import { EditOrderProvider } from '../EditOrderContext'

const Tabs = createTopTabNavigator()

/** An open order, and the one that follows it. */
export const OpenOrderDetailNavigator = () => {
  const params = useParams<Routes.OpenOrderDetailModal>()
  const { orderId, hasConditionalOrder = false, showEditOrderForm = false } = params
  const leave = useLeaveScreen()
  return (
    <Screen isModal>
      <EditOrderProvider key={orderId} initialOrderId={orderId} initialShowEditOrderForm={showEditOrderForm}>
        <Tabs.Navigator
          initialRouteName={Routes.OpenOrderDetailScreen}
          backBehavior="initialRoute"
          tabBar={props => <OpenOrderTabBar {...props} hasConditionalOrder={hasConditionalOrder} />}
        >
          <Tabs.Screen name={Routes.OpenOrderDetailScreen}>
            {() => <OpenOrderDetail leave={leave} />}
          </Tabs.Screen>
          {hasConditionalOrder && (
            <Tabs.Screen name={Routes.ConditionalOrders} component={ConditionalOrders} />
          )}
        </Tabs.Navigator>
        <EditOrderFormContainer />
      </EditOrderProvider>
      <Toast.Modal />
    </Screen>
  )
}
