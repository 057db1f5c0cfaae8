package example.orvantic.wallet.platform

import android.view.WindowManager.LayoutParams
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class SoftKeyboardModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SoftKeyboardModule")

    AsyncFunction("setMode") { mode: String ->
      appContext.currentActivity?.window?.setSoftInputMode(
        if (mode == "pan") LayoutParams.SOFT_INPUT_ADJUST_PAN else LayoutParams.SOFT_INPUT_ADJUST_RESIZE
      )
    }.runOnQueue(Queues.MAIN)
  }
}
