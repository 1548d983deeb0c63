/// <summary>
/// Names the kinds of vibration that QuorzelHaptics.Vibrate takes, with ImpactFeedbackLight as its
/// default.
/// </summary>
public enum TapticFeedbackType
{
    NotificationFeedbackError,
    NotificationFeedbackSuccess,
    NotificationFeedbackWarning,
    ImpactFeedbackLight,
    ImpactFeedbackMedium,
    ImpactFeedbackHeavy,
    ImpactFeedbackSoft,
    ImpactFeedbackRigid,
    SelectionFeedback,
}
