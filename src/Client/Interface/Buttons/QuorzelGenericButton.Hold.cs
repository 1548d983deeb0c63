using Quorzel.Haptics;

namespace Quorzel;

public partial class QuorzelGenericButton
{
    /// <summary>Fills up while the button is held.</summary>
    public Image? fillImg;

    Action? onSuccess,
        onHold,
        onFail;
    float holdTime;
    Routine? holdRoutine;
    bool success;

    /// <summary>From now on only holding the button for some seconds counts, no click.</summary>
    /// <param name="onHoldCallback">Told when the hold begins.</param>
    /// <param name="onFailCallback">Told when it ends too early.</param>
    public void OnHold(Action onSuccessCallback, Action? onHoldCallback = null, Action? onFailCallback = null, float duration = 1.5f)
    {
        (onSuccess, onHold, onFail, holdTime) = (onSuccessCallback, onHoldCallback, onFailCallback, duration);
        holdRoutine?.Stop();
        holdRoutine = null;
        success = false;
        RemoveAllOnClickListeners();
    }

    /// <summary>Brings a pressed button up again. A hold that has not lasted long enough has failed.</summary>
    public void Release()
    {
        if (!isPressed)
            return;
        isPressed = false;
        AnimateButton(false);
        if (holdRoutine is null)
            return;
        holdRoutine.Stop();
        holdRoutine = null;
        if (fillImg != null)
            fillImg.FillAmount = 0;
        if (!success)
            onFail?.Invoke();
    }

    void StartHold()
    {
        holdRoutine = StartRoutine(Hold());
        if (!useNewVibrations)
            QuorzelHaptics.Vibrate();
    }

    IEnumerator<Wait> Hold()
    {
        success = false;
        onHold?.Invoke();
        for (var elapsed = 0f; elapsed < holdTime; elapsed += Time.Delta)
        {
            if (fillImg != null)
                fillImg.FillAmount = elapsed / holdTime;
            yield return Wait.NextFrame;
        }
        success = true;
        Guard.Run(onSuccess!);
        Release();
    }
}
