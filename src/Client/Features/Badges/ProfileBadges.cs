using Quorzel.Interface;
using Quorzel.Shared.UI.Auth.Accounts;

[assembly: Quorzel.Entry<Quorzel.Achievements.ProfileBadges>(order: 10)]

namespace Quorzel.Achievements;

/// <summary>The badges that a player shows. Who has none yet is told how to earn the first.</summary>
sealed class ProfileBadges : ProfilePanel
{
    const float BadgeSize = 168,
        EmptySize = 116;
    const int EmptyPlaces = 3;

    readonly SceneObject row = Row("Badges"),
        invitation = Row("NoBadges");
    ProfileSection? section;
    List<string> shown = [];
    bool hasAsked;

    public override string Key => "badges";

    public override bool IsOffered => IsMe || Player.profile_badges is [_, ..];

    public override SceneObject Build()
    {
        section = new("BadgesSection", "profile.badges") { Content = { row, invitation } };
        if (SignedIn.Settings?.badges_blog_link is { Length: > 0 } blog)
            section.AddInfo(() => WebView.LoadUrl(blog, ""));
        section.AddLink("AllBadges", "profile.all_badges", OpenAchievementsLobby);
        for (var i = 0; i < EmptyPlaces; i++)
            invitation.Children.Add(Picture(Resources.Load<Sprite>("Marks/star-empty"), EmptySize));
        if (IsMe)
            invitation.Children.Add(HowToEarn());
        return section;
    }

    public override void Change()
    {
        var owned = Player.profile_badges ?? [];
        section!.Count = owned.Count;
        row.SetActive(owned.Count > 0);
        invitation.SetActive(owned.Count == 0);
        var known = UniduxWrapper.State.GetState<AchievementsState>().badges_hash;
        if (known.Count > 0)
            RenderBadges([.. owned.Select(id => known.GetValueOrDefault(id)).OfType<string>()]);
        else if (owned.Count > 0 && !hasAsked && SignedIn.Settings is { enable_request_badges: true })
        {
            hasAsked = true;
            AchievementsActions.GetBadgesDetails(() =>
            {
                if (this != null)
                    Change();
            });
        }
    }

    void RenderBadges(List<string> images)
    {
        if (shown.SequenceEqual(images))
            return;
        shown = images;
        foreach (var old in row.Children.ToArray())
            old.Destroy();
        foreach (var address in images)
        {
            var badge = BadgeItem.Build(BadgeSize);
            row.Children.Add(badge);
            badge.Get<BadgeItem>()!.SetBadgeImage(address);
            badge.Get<BadgeItem>()!.StartSmallGlowAnimationLoop();
        }
    }

    void OpenAchievementsLobby()
    {
        Logging.LogAllBadgesClicked();
        CoplayersHelper.OpenAchievementsLobby(-1, -1, Popups.Parent, Popups.Closed);
        if (Popups.Parent is { } parent)
            Popups.Shown?.Invoke(parent.Object);
    }

    static SceneObject HowToEarn()
    {
        var isVerified = AccountAccessHelper.IsVerified();
        var verify = new DesignButton("Verify")
        {
            Term = "user_profile.verify_to_earn_first_badge",
            Style = Shared.UI.DesignSystem.Buttons.ButtonStyle.Yellow,
            Size = Shared.UI.DesignSystem.Buttons.ButtonSize.Small,
            Object = { ActiveSelf = !isVerified },
        };
        verify.Clicked.Add(() =>
        {
            Logging.LogVerifyToEarnButtonClicked();
            OurSceneManager.GoToScene("Settings");
        });
        return new Column("HowToEarn", 12, Alignment.MiddleCenter)
        {
            ExpandsWidth = true,
            Grows = true,
            Children =
            {
                new Words("Message", Theme.Caption2, Theme.Ivory, wraps: true)
                {
                    Term = isVerified ? "profile.no_badges_yet" : "profile.no_badges",
                },
                verify,
            },
        };
    }

    static SceneObject Row(string name) =>
        new Row(name, Theme.Space.BetweenTargets, Alignment.MiddleCenter) { Components = { new LayoutElement { MinHeight = BadgeSize } } };

    static SceneObject Picture(Sprite? sprite, float size) =>
        new("Badge")
        {
            Components =
            {
                new Image
                {
                    Sprite = sprite,
                    KeepsProportions = true,
                    TakesRays = false,
                },
                new LayoutElement
                {
                    MinWidth = 0,
                    PreferredWidth = size,
                    PreferredHeight = size,
                },
                new Upright(),
            },
        };
}
