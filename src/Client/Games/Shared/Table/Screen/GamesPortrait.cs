using Quorzel.Interface;

[assembly: Template<Quorzel.GamesPortrait>("Scenes/Games/GamesPortrait")]

namespace Quorzel;

/// <summary>
/// The table of games without one of their own: cloth, seats and corners. Its middle comes from the game, as a template
/// at "InGame/Boards/" with the game's name and "Board".
/// </summary>
abstract class GamesPortrait : ITemplate
{
    /// <summary>Players alone have more scores than sides, and the round may stand beside them.</summary>
    static (float Scores, float Bid) Widths =>
        (PlayerScoreUI.RealPartnering(), GameStore.HasMaxRounds()) switch
        {
            (true, true) => (620, 356),
            (true, false) => (470, 506),
            (false, true) => (760, 216),
            (false, false) => (720, 256),
        };

    public static SceneObject Build()
    {
        var middle = Resources.Load<Template>($"InGame/Boards/{GameStore.GetGameModuleName()}Board")?.Build() ?? new SceneObject("Board");
        var (scores, bid) = (TableGameScore.Build(), BidUI.Build(isNarrow: !PlayerScoreUI.RealPartnering()));
        var dealer = new SceneObject("DealerCorner")
        {
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new HorizontalGroup { Alignment = Alignment.MiddleCenter },
            },
            Children = { DealerNameUI.Build(MathF.Min(400, TableLayout.Current.Corners.Width - 2 * Theme.Space.Inside)) },
        };
        var controller = new GameUI
        {
            scoresTableObj = scores,
            biddingCorner = bid,
            dealerName = dealer,
            cardsLeftCorner = middle.FindDeepChild("CardsLeft"),
            koutBoPointsIndicator = middle.FindDeepChild("PointsIndicator"),
        };
        return SeatedTable.Build(
            "GamesPortrait",
            middle,
            controller,
            TableCorners.Build((scores, Widths.Scores), (bid, Widths.Bid), (dealer, Widths.Scores))
        );
    }
}
