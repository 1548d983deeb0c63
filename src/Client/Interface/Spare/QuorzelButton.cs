namespace Quorzel;

/// <summary>The button of older screens: what it shows pales while it is pressed.</summary>
public sealed class QuorzelButton : Component, IPressHandler
{
    const float PressedAlpha = 0.3f;
    const double FadeTime = 0.6;

    List<Graphic> targets = [];
    PointerClickTrigger? trigger;
    Action? buttonCallback;
    bool fadeClick,
        isInteractable = true;

    /// <summary>Has no effect before the button is bound.</summary>
    public bool interactable
    {
        get => isInteractable;
        set
        {
            if (Object.Get<PointerClickTrigger>() is { } bound)
                bound.Enabled = isInteractable = value;
        }
    }

    /// <summary>Takes the place of the earlier binding. The same callback again changes nothing.</summary>
    /// <param name="withFade">Whether the colours come back slowly.</param>
    public void OnClick(Action callback, bool withThrottle = true, int throttleDuration = 500, bool withFade = true)
    {
        trigger = Object.Get<PointerClickTrigger>();
        getChildComponents();
        ApplyColor(1);
        if (trigger != null && callback == buttonCallback)
            return;
        trigger.OrNull()?.DestroyNow();
        trigger = Object.Add(new PointerClickTrigger());
        (buttonCallback, fadeClick) = (callback, withFade);
        EventsManager.Throttle(trigger, callback, withThrottle ? throttleDuration : 0);
    }

    public void ApplyColor(float opacity)
    {
        foreach (var target in targets)
            Helpers.UI.UIHelper.SetAlpha(target, opacity);
    }

    /// <summary>Finds what pales. Pictures that are invisible stay so.</summary>
    public void getChildComponents() =>
        targets = Object.GetAllInChildren<Graphic>().FindAll(static item => item is TextLabel || item is Image { Color.Alpha: > 0 });

    public void OnPointerDown(PointerEvent pointer)
    {
        getChildComponents();
        ApplyColor(PressedAlpha);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (fadeClick)
            Routines.Start(Fade(targets));
        else
            ApplyColor(1);
    }

    static IEnumerator<Wait> Fade(List<Graphic> targets)
    {
        for (var elapsed = 0f; elapsed <= FadeTime; elapsed += Time.Delta)
        {
            foreach (var target in targets)
            {
                if (target != null)
                    Helpers.UI.UIHelper.SetAlpha(target, float.Lerp(target.Color.Alpha / 255f, 1, elapsed));
            }
            yield return Wait.NextFrame;
        }
        // Colours are whole numbers, which small steps would never bring to their end.
        foreach (var target in targets)
            Helpers.UI.UIHelper.SetAlpha(target, 1);
    }
}
