/*
 * Fills the summary from the final result in GameStore. Enabling subscribes the badge to the count
 * of players for the next game, then renders the header, buttons, badge and rows while the opening
 * animation runs. RenderRows sorts the rows into winners and losers, and Place hangs them into the
 * upper or lower block. RenderHeader decides by the same conditions which block bears the winners'
 * title, so a change to one needs the same change in the other.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Who has won, with what score, and where to go from here.</summary>
sealed partial class GameSummaryPopUpNew : Component
{
    const double BackgroundFades = 0.5;

    public GenericButton playButton = null!, challengePageButton = null!, homeButton = null!, quickChatButton = null!;
    public LocalizedText playTerm = null!;
    public Badge nextGamePlayers = null!;
    public Image background = null!;
    public PopupPanel mainContainer = null!;
    public SceneObject buttonContainer = null!;
    public SummaryHeader header = null!;
    public SceneObject titleTeamUpperContainerText = null!, titleTeamLowerContainerText = null!;
    public SceneObject uppperContainer = null!, lowerContainer = null!;

    public void Render()
    {
        Analytics.Log("Started Rendering");
        AnimateOpening();
        RenderHeader();
        RenderButtons();
        UpdateNextGamePlayersBadge();
        RenderRows();
    }

    public void UpdateNextGamePlayersBadge() => nextGamePlayers.Component.Count = GameStore.GetNextGamePlayersCount();

    /// <summary>
    /// Kept out of Render, which runs on every enabling and would note the same win again.
    /// </summary>
    protected override void WhenStarted()
    {
        if (!IsDraw && GameStore.IAmPlaying() && GameStore.iAmWinner())
            FM.RateBox.NoteWin();
    }

    protected override void WhenEnabled()
    {
        GameEventManager.On("change:gs:next_game_players", UpdateNextGamePlayersBadge);
        Render();
    }

    protected override void WhenDisabled() => GameEventManager.RemoveListener("change:gs:next_game_players", UpdateNextGamePlayersBadge);

    static bool IsDraw => GameStore.Exists("final_result.draw") && GameStore.IsDraw();

    void AnimateOpening()
    {
        // The panel stays hidden until the background has faded in, while its content is already
        // being rendered. Its size is chosen in the callback, so the orientation at the end of the
        // fade counts.
        mainContainer.Object.SetActive(false);
        background.Color = background.Color.WithAlpha(0);
        background.FadeTo(Theme.Scrim.Alpha / 255f, BackgroundFades).OnComplete(() =>
        {
            var body = mainContainer.Transform;
            body.Size = OurSceneManager.InPortraitScene() ? new(865, 1370) : new(1600, 980);
            mainContainer.Object.SetActive(true);
            body.LocalScale = new Vector3(Theme.Motion.PopupFrom);
            body.ScaleTo(1, Theme.Motion.PopupIn).Ease(Ease.OutBack);
        });
    }

    void RenderHeader()
    {
        var (isPlaying, hasWon) = (GameStore.IAmPlaying(), GameStore.iAmWinner());
        header.Show(IsDraw ? SummaryHeader.Result.Draw : !isPlaying ? SummaryHeader.Result.Watched : hasWon ? SummaryHeader.Result.Win : SummaryHeader.Result.Loss);
        // The winners lie in the upper block, unless the player is none of them.
        titleTeamUpperContainerText.SetActive(!IsDraw && (hasWon || !isPlaying));
        titleTeamLowerContainerText.SetActive(!IsDraw && isPlaying && !hasWon);
    }

    void RenderRows()
    {
        // Render can run again on the same popup, so the rows of the last time go first. The copy
        // keeps the loop from walking a list that destruction changes.
        foreach (var old in uppperContainer.Children.Concat(lowerContainer.Children).ToArray())
            old.DestroyNow();
        var isPartnered = (bool)GameStore.Read("partnering", false) && !GamesHelper.IsSyrian();
        List<SummaryRow> winners = [], losers = [];
        for (var i = 0; i < CountRows(); i++)
        {
            // Partners sit at every second seat. Row 1 holds seats 1 and 3, or 1, 3 and 5 in a
            // game with six seats; without partners it holds seat 1 alone.
            var row = new SummaryRow(i, !isPartnered ? [i] : GameStore.IsSixSeatedGame() ? [i, i + 2, i + 4] : [i, i + 2]);
            // Null means that the row is not among the winners. It then counts as a loser, even if
            // the losers do not name it either, and AddScore shows an empty score.
            var won = ScoreOf("winners", i);
            row.AddScore(won ?? ScoreOf("losers", i), won is not null);
            (won is null ? losers : winners).Add(row);
        }
        Place(winners, losers);
    }

    /// <summary>Partners share a row.</summary>
    static int CountRows() => (int)GameStore.Read("num_players", 0) switch
    {
        2 => 2,
        3 => 3,
        _ => GameStore.Exists("partnering") && !GamesHelper.IsSyrian() ? 2 : 4,
    };

    /// <summary>None if the row is not among them.</summary>
    static string? ScoreOf(string side, int row) =>
        (GameStore.Read("final_result." + side) as JArray)?.FirstOrDefault(entry => (int?)entry.First == row)?[1].ToText();

    void Place(List<SummaryRow> winners, List<SummaryRow> losers)
    {
        if (IsDraw)
        {
            // In a draw the rows listed as winners are split between the blocks, rounded down for
            // the upper one: of four, two go above and two below; of three, one goes above and two
            // below.
            var half = winners.Count / 2;
            Fill(winners[..half], uppperContainer);
            Fill([.. winners[half..], .. losers], lowerContainer);
            return;
        }
        // A player who has lost finds the losers' rows, with their own, above and the winners
        // below. Winners and watchers see the winners above.
        var isLost = GameStore.IAmPlaying() && !GameStore.iAmWinner();
        Fill(winners, isLost ? lowerContainer : uppperContainer);
        Fill(losers, isLost ? uppperContainer : lowerContainer);
    }

    static void Fill(List<SummaryRow> rows, SceneObject container)
    {
        foreach (var row in rows)
            container.Children.Add(row);
    }
}
