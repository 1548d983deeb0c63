using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

sealed partial class EndingBody
{
    const double VeilFades = 0.5,
        PicturesCome = 0.7,
        HeadingOpens = 0.85,
        WreathRises = 0.95,
        OthersCome = 1,
        PanelsBegin = 1.1;

    /// <summary>While the player looks at the table, the back key means that, and not the way home.</summary>
    readonly ClosedByBackKey backKey;

    Sequence? opening;

    /// <summary>The last press was for the opening, and means nothing else.</summary>
    bool hasSkipped;

    /// <summary>How long the last move is still to be seen before the veil falls.</summary>
    public double Waits { get; set; }

    void PlayIn()
    {
        opening?.Kill();
        opening = Tweens.Sequence();
        backKey.Enabled = false;
        body.SetActive(false);
        veil.Color = veil.Color.WithAlpha(0);
        opening.Call(Waits, () =>
        {
            ClearFigures();
            TableLight.Dim(true);
            TableLight.Lift(true);
        });
        opening.Insert(Waits, veil.FadeTo(Theme.Scrim.Alpha / 255f, VeilFades));
        opening.Call(Waits + VeilFades, () => body.SetActive(true));
        body.Transform.LocalScale = new Vector3(Theme.Motion.PopupFrom);
        opening.Insert(Waits + VeilFades, body.Transform.ScaleTo(1, Theme.Motion.PopupIn).Ease(Ease.OutBack));
        FadeIn(content!, PicturesCome, 0.25);
        heading!.PlayIn(opening, Waits + HeadingOpens);
        wreath?.PlayIn(opening, Waits + WreathRises);
        if (others != null)
            FadeIn(others, OthersCome, 0.2);
        // Also those that have nothing to tell yet: news may come late.
        opening.Call(Waits + PanelsBegin, () => panels.ForEach(panel => panel.Begin()));
    }

    /// <summary>What the last move has brought still rises from the table, above all that comes there.</summary>
    public static void ClearFigures()
    {
        foreach (var figure in Scenes.FindAll<DynamicToast>())
            figure.Object.Destroy();
    }

    void FadeIn(SceneObject part, double at, double seconds)
    {
        var group = part.GetOrAdd<TransparencyGroup>();
        group.Alpha = 0;
        opening!.Insert(Waits + at, group.FadeTo(1, seconds));
    }

    /// <summary>Any press has everything there at once.</summary>
    protected override void Step()
    {
        if (!Pointer.WentDown)
            return;
        hasSkipped = opening is { IsRunning: true };
        opening?.Kill(complete: true);
    }

    /// <summary>The player looks at the table.</summary>
    public bool IsHidden => !body.ActiveSelf && opening is not { IsRunning: true };

    /// <summary>Hides the body, until it is called again or the table is pressed.</summary>
    public void LookAtTable()
    {
        var isHidden = body.ActiveSelf;
        body.SetActive(!isHidden);
        backKey.Enabled = isHidden;
        veil.FadeTo(isHidden ? 0 : Theme.Scrim.Alpha / 255f, Theme.Motion.ScreenChange);
        TableLight.Dim(!isHidden);
        GameEventManager.TriggerEvent("change:buttons");
    }

    void PressBeside()
    {
        if (!hasSkipped)
            LookAtTable();
    }

    protected override void WhenDisabled()
    {
        opening?.Kill();
        TableLight.Dim(false);
        TableLight.Lift(false);
    }
}
