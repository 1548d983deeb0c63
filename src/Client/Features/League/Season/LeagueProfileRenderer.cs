using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.QuorzelLeague;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.LeagueProfileRenderer>("ProfileStats")]

namespace Quorzel;

/// <summary>A player's season: his points from game to game, what he has won and lost, and the player's own prize. It is for members.</summary>
sealed partial class LeagueProfileRenderer : Component
{
    const string Id = "LeagueProfile";
    const int WinsForPrize = 3;

    public required SceneObject statsLayout { get; init; }
    public required SceneObject BeZorva { get; init; }
    public required PlayerPicture picture { get; init; }
    public required PlayerName name { get; init; }
    public required Image tier { get; init; }
    public required Label tierText { get; init; }
    public required Label rank { get; init; }
    public required Label points { get; init; }
    public required Label games { get; init; }
    public required SeasonCurve statsGraph { get; init; }
    public required SharesRing pie { get; init; }
    public required Label[] shares { get; init; }
    public required SceneObject tabs { get; init; }

    /// <summary>Claims the prize, or tells how far it is.</summary>
    public required GenericButton prize { get; init; }

    ZozuraUser player = new();

    public static void Show() => PopupsScheduler.Show(new BasePopup(Id) { TemplatePath = "ProfileStats" });

    protected override void WhenStarted()
    {
        if (UniduxWrapper.State.GetState<GlobalState>().leagueProfile is not { } shown)
            return;
        player = shown;
        var user = new MinUser
        {
            id = player.id,
            login = player.login,
            avatar = player.avatar,
            active_custom_items = player.active_custom_items,
            featurebits = player.featurebits,
        };
        picture.Component.SetUser(user);
        name.Component.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
        (rank.Text, points.Text, games.Text) = (player.rank ?? "", player.points.Grouped(), player.games_played.Grouped());
        (tier.Sprite, tierText.Text) = (Tier.PictureOf(player.badge), Tier.NameOf(player.badge));
        var isMember = SignedIn.User?.zorva_left is > 0;
        statsLayout.SetActive(isMember);
        BeZorva.SetActive(!isMember);
        prize.Object.SetActive(false);
        if (!isMember)
            return;
        ShowStats();
        ShowPrize();
    }

    void ShowStats()
    {
        drawStatsGraph(player.graph_data ?? []);
        var stats = player.user_stats ?? new();
        int[] parts = [stats.wins, stats.losses, stats.left];
        pie.Object.SetActive(parts.Sum() > 0);
        pie.Parts = parts;
        for (var i = 0; i < parts.Length; i++)
            shares[i].Text = parts[i].Grouped();
        foreach (var tab in player.tabs ?? [])
        {
            var (text, value) = (Theme.Body1.Label(Theme.Ivory), Theme.Title3.Label(Theme.BrassLight, tab.value.Grouped()));
            text.Wraps = false;
            var line = new Words("Text", text, atStart: true) { Grows = true };
            RunTimeTextFixer.Fix(text, (I18n.IsCurrentLangRTL() ? tab.text?.ar : tab.text?.en) ?? "");
            tabs.Children.Add(new Row("Line", alignment: Alignment.UpperLeft) { Children = { line, new Words("Value", value) } });
        }
    }

    /// <summary>Each tenth point, and the last: more are not told apart.</summary>
    void drawStatsGraph(List<GraphData> data)
    {
        const int Step = 10;
        statsGraph.Object.Parent!.SetActive(data.Count > 1);
        statsGraph.Points =
        [
            .. data.Where((_, i) => data.Count <= 3 * Step || i % Step == 0 || i == data.Count - 1)
                .Select(point => new SKPoint(point.x, point.y)),
        ];
    }

    void ShowPrize()
    {
        var offered = UniduxWrapper.State.GetState<LeagueState>().league?.prize ?? 0;
        prize.Object.SetActive(offered > 0 && player.id == SignedIn.User?.id);
        CancelCalls(TellNextPrize);
        if (player.claimed_until is not null)
        {
            Rest("");
            CallLater(TellNextPrize, 0, every: 1);
        }
        else if (player.wins < WinsForPrize)
            Rest(
                I18n.T(
                    "season.prize.wins_left",
                    new Dictionary<string, string> { ["WINS"] = (WinsForPrize - player.wins).Grouped(), ["PRIZE"] = offered.Grouped() },
                    count: WinsForPrize - player.wins
                )
            );
        else
        {
            prize.Text = I18n.T("season.prize.claim", "PRIZE", offered.Grouped());
            prize.Component.OnClickAction(() => claimPrize(player.zozura_user_id));
        }

        void Rest(string text)
        {
            (prize.Surface, prize.Text) = (Theme.Buttons.SolidGrey, text);
            prize.Component.interactable = false;
        }
    }

    void TellNextPrize()
    {
        var left = Math.Max(0, (player.claimed_until ?? 0) - (int)TimeAgo.ConvertToUnixTimestamp(Time.UtcNow));
        prize.Text = I18n.T("season.prize.claimed", "TIME", Timer.Join(left / 3600, left / 60 % 60, left % 60));
    }

    public void claimPrize(int id)
    {
        prize.Component.interactable = false;
        LeagueActions.claimPrize(id, until =>
        {
            if (this == null)
                return;
            prize.Component.interactable = true;
            player.claimed_until = until;
            ShowPrize();
        });
    }
}
