/*
 * Shows how the game ended from the point of view of whoever looks at it. Enabling it renders
 * buttons, players and result once, then follows the state for a reason that comes later. Ending
 * decides the wording as well as which rows stand on the stage and which go below.
 */
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Who has won, with what score, and where to go from here.</summary>
sealed partial class GameSummaryPopUpNew : StateWidget
{
    public required GenericButton playButton { get; init; }
    public required GenericButton challengePageButton { get; init; }
    public required GenericButton homeButton { get; init; }
    public required LocalizedText playTerm { get; init; }
    public required LocalizedText homeTerm { get; init; }
    public required Badge nextGamePlayers { get; init; }
    public required EndingBody body { get; init; }

    /// <summary>
    /// Change runs for this event and refreshes only the badge, not the whole summary.
    /// </summary>
    protected override string[] events { get; } = ["change:gs:next_game_players"];

    /// <summary>
    /// A draw comes before watching, so a watcher of a drawn game also gets Drawn; winning is asked
    /// only of players.
    /// </summary>
    static Ending Ending =>
        FinalResult.IsDraw ? Ending.Drawn
        : !GameStore.IAmPlaying() ? Ending.Watched
        : GameStore.iAmWinner() ? Ending.Won
        : Ending.Lost;

    /// <summary>
    /// Only the wording of a loss can be replaced by the host.
    /// </summary>
    static string Result =>
        Ending switch
        {
            Ending.Won => "game_summary.win",
            Ending.Lost => TableHost.Ask(host => host.LossTerm) ?? "game_summary.loss",
            Ending.Drawn => "game_summary.draw",
            _ => "game_summary.watched",
        };

    /// <summary>
    /// The host's word on what comes next takes precedence over the game module's reason; both may
    /// be missing.
    /// </summary>
    static string? Reason => TableHost.Ask(host => host.Next) ?? GameStore.gameModule?.EndReason();

    public void Render()
    {
        Analytics.Log("Started Rendering");
        RenderButtons();
        RenderPlayers();
        FinalResult.AskForRating();
    }

    public override void Change() => UpdateNextGamePlayersBadge();

    public void UpdateNextGamePlayersBadge() => nextGamePlayers.Component.Count = GameStore.GetNextGamePlayersCount();

    protected override void WhenEnabled()
    {
        Render();
        // A competition tells a moment later who goes on.
        UniduxWrapper.Follow(
            this,
            _ => GameStore.InState("after_hands") ? Reason : body.Reason,
            reason =>
            {
                // Outside after_hands the selector returns the body's own reason, so nothing
                // changes. When a new reason does come, Result is set with it, since the host's
                // wording may have changed too.
                if (reason != body.Reason)
                    (body.Reason, body.Result) = (reason, Result);
            }
        );
        base.WhenEnabled();
    }

    /// <summary>Whoever looks at it stands on the stage, with those whose fate he shares; winners do for those who watched.</summary>
    void RenderPlayers()
    {
        var ending = Ending;
        // Read once and reused: rows compare their Seats arrays by reference, so rows from a
        // second reading would not equal these in the comparisons below.
        var rows = FinalResult.Rows;
        // FinalRow is a struct, so when no row is mine Find gives a default one whose Seats is
        // null; a draw then puts the first row on the stage.
        var mine = rows.Find(row => row.Seats.Any(StagePlayers.IsMe));
        var onStage = rows.FindAll(row =>
            ending switch
            {
                Ending.Drawn => row == (mine.Seats is null ? rows[0] : mine),
                Ending.Lost => !row.HasWon,
                _ => row.HasWon,
            }
        );
        var below = rows.FindAll(row => !onStage.Contains(row));
        // Partners may share a row.
        var winners =
            "game_summary.winners"
            + rows.Where(row => row.HasWon).Sum(row => row.Seats.Length) switch
            {
                1 => ".one",
                2 => ".two",
                _ => "",
            };
        // The winners' heading goes where the winners are: on the stage when won or watched, below
        // when lost, nowhere in a draw. It counts seats, not rows, so one row of two partners
        // gives ".two". With no rows left over there is no other side.
        body.Show(
            ending,
            Result,
            new StagePlayers(ending, onStage, ending is Ending.Won or Ending.Watched ? winners : null),
            Reason,
            below.Count == 0 ? null : size => new OtherSide(below, size, ending == Ending.Lost ? winners : null)
        );
    }
}
