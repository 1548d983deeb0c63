using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Profile;

[assembly: AtLoad<Quorzel.LeagueProfileLB>]

namespace Quorzel;

/// <summary>Everybody who plays ranked games this season, or those of the player's country.</summary>
sealed class LeagueLeaderboardRenderer : Component
{
    public required ItemList<LeaderboardUser, GLIVHLeagues> Rows { get; init; }

    public static SceneObject Build()
    {
        var rows = new ItemList<LeaderboardUser, GLIVHLeagues>();
        return new ListView("Ranking", rows)
        {
            Empty = new NothingHere("leaderboard", "games.games_leaderboard.none"),
            Components = { new LeagueLeaderboardRenderer { Rows = rows } },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state =>
                state.GetState<LeagueState>() is { Country: true } slice
                    ? slice.leaderboard?.countryLeaderboard
                    : state.GetState<LeagueState>().leaderboard?.leaderboard,
            users =>
            {
                if (users is not null)
                    Rows.Data.Reset(users);
            },
            onlyNew: true
        );
}

/// <summary>A player's place, tier and points. A press tells more of the season.</summary>
sealed class GLIVHLeagues : Component, IRow<LeaderboardUser>
{
    const float Picture = 88,
        TierSize = 84,
        RankWidth = 84;

    public required Label rankText { get; init; }
    public required Label pointsText { get; init; }
    public required Image tier { get; init; }
    public required HorizAvatarPanel avatarPanel { get; init; }
    public required LeagueProfileLB leagueProfileLB { get; init; }
    public required ButtonFace Face { get; init; }

    public static SceneObject Build() => new Row().Object;

    public void Show(LeaderboardUser item)
    {
        avatarPanel.UpdatePanel(item);
        (rankText.Text, pointsText.Text) = (item.rank ?? "", item.points?.Grouped() ?? "");
        (leagueProfileLB.LeagueUserId, leagueProfileLB.leagueUserRank) = (item.zozura_user_id, item.rank);
        tier.Sprite = Tier.PictureOf(item.badge);
        Face.Surface = item.IsMyUser() ? Theme.ChosenRow : Theme.Row;
    }

    sealed class Row : PressableObject
    {
        public Row()
            : base("Player", Theme.Row, 112)
        {
            var (picture, name) = (
                new PlayerPicture(Picture),
                new PlayerName(Theme.Title3, alignment: Alignment.MiddleLeft) { GivesWay = true }
            );
            var (rank, points, tier) = (
                Theme.Title2.Label(Theme.Ivory),
                Theme.Title3.Label(Theme.BrassLight),
                new Image { KeepsProportions = true, TakesRays = false }
            );
            points.Wraps = false;
            var (panel, profile) = (new HorizAvatarPanel(), new LeagueProfileLB());
            Components.Add(
                new HorizontalGroup
                {
                    Padding = new(Theme.Space.BetweenTargets, Theme.Space.Inside, 0, 0),
                    Spacing = Theme.Space.BetweenTargets,
                    Alignment = Alignment.MiddleLeft,
                }
            );
            Components.Add(new ReadingOrder());
            Components.Add(panel);
            Components.Add(profile);
            Components.Add(
                new GLIVHLeagues
                {
                    rankText = rank,
                    pointsText = points,
                    tier = tier,
                    avatarPanel = panel,
                    leagueProfileLB = profile,
                    Face = Face,
                }
            );
            Children.Add(new Words("Rank", rank) { Width = RankWidth });
            Children.Add(picture);
            Children.Add(name);
            Children.Add(new Artwork("Tier", tier, TierSize));
            Children.Add(new Words("Points", points));
        }
    }
}

/// <summary>Opens the season of the player whose row it stands on.</summary>
sealed class LeagueProfileLB : Component, IAtLoad
{
    public int LeagueUserId { get; set; }
    public string? leagueUserRank { get; set; }

    /// <summary>The ranking knows the place better than the answer.</summary>
    public void ShowLightBox() => Show(LeagueUserId, leagueUserRank);

    static void IAtLoad.AtLoad() => SharedEvents.SeasonPlayerChosen.Add(id => Show(id, rank: null));

    static void Show(int id, string? rank) => LeagueActions.GetProfile(id, answer =>
        {
            if (answer.zozura_user is not { } player)
                return;
            if (!string.IsNullOrEmpty(rank))
                player.rank = rank;
            UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.UpdateLeagueProfile(player));
            if (ScreenStack.IsGame(OurSceneManager.GetActiveScene()))
                OurSceneManager.GetBack(LeagueProfileRenderer.Show);
            else
                LeagueProfileRenderer.Show();
        });

    protected override void WhenStarted() => Object.Get<Button>()!.Clicked.AddListener(ShowLightBox);
}
