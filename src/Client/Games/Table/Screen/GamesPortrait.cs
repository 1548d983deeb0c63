[assembly: Template<Quorzel.GamesPortrait>("Scenes/Games/GamesPortrait")]

namespace Quorzel;

/// <summary>
/// The table of games without one of their own: cloth, seats and corners. Its middle comes from the game, as a template
/// at "InGame/Boards/" with the game's name and "Board".
/// </summary>
abstract class GamesPortrait : ITemplate
{
    /// <summary>Players alone have more scores than sides.</summary>
    static (float Scores, float Bid) Widths => PlayerScoreUI.RealPartnering() ? (470, 506) : (720, 256);

    public static SceneObject Build()
    {
        var middle = Resources.Load<Template>($"InGame/Boards/{GameStore.GetGameModuleName()}Board")?.Build() ?? new SceneObject("Board");
        var (scores, bid) = (GameRoundsScore.Build(), BidUI.Build());
        return SeatedTable.Build("GamesPortrait", middle, new GameUI { scoresTableObj = scores, biddingCorner = bid }, TableCorners.Build((scores, Widths.Scores), (bid, Widths.Bid)));
    }
}
