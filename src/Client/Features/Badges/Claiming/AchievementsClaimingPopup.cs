using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Achievements;

/// <summary>Celebrates a new badge: it comes large with its tier, then takes its place on the ladder. The button leads to where that stands among the others.</summary>
sealed partial class AchievementsClaimingPopup : PopupRenderer<AchievementsClaimingPopupParameters>
{
    const double Fade = 0.3;

    BadgeClaimed claim = new();
    ClaimStep? claimed;

    public override void OnPopupLoaded(AchievementsClaimingPopupParameters parameters)
    {
        if (parameters.ClaimData is not { } data)
            return;
        claim = data;
        rays.Prepare(rays.Sprite);
        continueButton.OnClick(Continue);
        if (Render())
            return;
        QuorzelHandlers.VarduneLog(new AchievementsInterfaceEvent("badge_celebration_failed", []));
        if (SignedIn.Settings is not { enable_request_badges: true })
        {
            CallLater(Leave, 0);
            return;
        }
        AchievementsActions.GetBadgesDetails(
            () =>
            {
                if (this != null && !Render())
                    Leave();
            },
            onFailure: Leave
        );
    }

    /// <summary>False for a badge that nobody has told of.</summary>
    bool Render()
    {
        var group = UniduxWrapper
            .State.GetState<AchievementsState>()
            .badges_groupes.Find(group => group.badge_group_id == claim.badge_group_id);
        if (group?.badges?.Find(badge => badge.id == claim.badge_id) is not { } badge)
            return false;
        nameText.Object.Get<LocalizedText>()!.Term = group.title ?? "";
        descriptionText.Object.Get<LocalizedText>()!.Term = group.description ?? "";
        tierText.Object.Get<LocalizedText>()!.Term = "badges.badge_tier." + badge.rank;
        Large.SetBadgeImage(badge.image);
        foreach (var one in group.badges)
        {
            var step = ClaimStep.Build(one, StepWidth(group.badges.Count), isAbove: claimed != null);
            Ladder.Children.Add(step);
            if (one == badge)
                claimed = step.Get<ClaimStep>();
            else if (claimed == null)
                step.Get<ClaimStep>()!.Check.Show();
        }
        StartRoutine(Reveal());
        return true;
    }

    IEnumerator<Wait> Reveal()
    {
        yield return Wait.Seconds(0.6);
        FadeIn(title, Fade);
        FadeIn(nameText, Fade);
        yield return Wait.Seconds(0.15);
        SoundManager.PlaySound("LevelUp/level_up_prize_appear");
        rays.FadeTo(1, 0.5);
        FadeIn(tierText, 0.5);
        var large = Large.Object;
        large.Get<TransparencyGroup>()!.FadeTo(1, Fade);
        large.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack);
        Large.StartFastLightSweep();
        yield return Wait.Seconds(1.25);

        // It stays where it is seen, and takes its place besides.
        var flying = large.Copy(Object);
        flying.Transform.Position = large.Transform.Position;
        flying.Transform.MoveTo(claimed!.Picture.Transform.Position, 0.4).Ease(Ease.OutCubic);
        flying.Transform.ScaleTo(claimed.Picture.Transform.Size.X / LargeSize, 0.4).Ease(Ease.InOutBack).OnComplete(flying.Destroy);
        Places.FadeTo(1, 0.2);
        yield return Wait.Seconds(0.5);

        tierText.FadeTo(0, 0.2);
        descriptionText.Transform.LocalScale = new(0.5f, 1, 1);
        descriptionText.Transform.ScaleXTo(1, 0.4).Ease(Ease.OutBack);
        FadeIn(descriptionText, 0.05);
        claimed.Check.Reveal();
        continueButton.Object.SetActive(true);
        var face = continueButton.Object.Get<TransparencyGroup>()!;
        face.Alpha = 0;
        face.FadeTo(1, 0.2);
    }

    static void FadeIn(Label label, double seconds) => label.FadeTo(1, seconds).Ease(Ease.OutSine);

    /// <summary>Another new badge follows at once. After the last, whatever else waits comes when the player has seen his badges.</summary>
    void Continue()
    {
        PopupsScheduler.Dismiss(CoplayersHelper.BadgesPopup);
        if (PopupsScheduler.IsFollowedBy(CoplayersHelper.BadgeClaimPopup))
        {
            Leave();
            return;
        }
        Object
            .Get<TransparencyGroup>()!
            .FadeTo(0, 0.2)
            .OnComplete(() => CoplayersHelper.OpenAchievementsLobby(claim.badge_group_id, claim.badge_id, onClose: Leave));
    }

    void Leave() => PopupsScheduler.DismissInQueue(CoplayersHelper.GetBadgeClaimPopupId(claim));
}
