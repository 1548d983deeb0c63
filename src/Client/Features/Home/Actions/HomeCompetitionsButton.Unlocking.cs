using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Home;

// The first time that the player sees it, it comes in with a flourish.
sealed partial class HomeCompetitionsButton
{
    const double BeforeIt = 0.133,
        Grows = 0.5,
        Rests = 0.52,
        ShakeTime = 0.05;
    const float LargeIcon = 1.34f,
        Tilt = 4;
    const int Shakes = 8;

    static readonly PerRun<bool> isPlayingAnimation = new(() => false);

    public static bool IsPlayingAnimation => isPlayingAnimation.Value;

    /// <summary>Waits until nothing lies above home.</summary>
    void PlayAnimation()
    {
        if (IsPlayingAnimation || !PopupsScheduler.IsListEmpty())
            return;
        isPlayingAnimation.Value = true;
        StorageHelper.ES3_Save(StorageHelper.CompetitionButtonAnimation, true);
        SoundManager.PlaySound("Competitions/unlock");
        var (button, icon) = (Transform, compIcon.Transform);
        button.LocalScale = icon.LocalScale = default;
        button.ScaleTo(1, Grows).Ease(Ease.OutBack).After(BeforeIt);
        Tweens
            .Sequence()
            .Append(icon.ScaleTo(LargeIcon, 0.753))
            .Interval(Rests)
            .Append(icon.ScaleTo(0.86f, 0.25))
            .Append(icon.ScaleTo(1.1f, 0.083))
            .Append(icon.ScaleTo(1, 0.2))
            .Call(() => isPlayingAnimation.Value = false)
            .After(BeforeIt);
        var shaking = Tweens.Sequence().Append(icon.LocalTurnTo(-2, 0.45));
        for (var i = 0; i < Shakes; i++)
            shaking.Append(icon.LocalTurnTo(Tilt, ShakeTime)).Append(icon.LocalTurnTo(-2, ShakeTime));
        shaking.Append(icon.LocalTurnTo(0, 0.27));
    }
}
