/*
 * Plays chess against the local server by clicking and dragging on named squares, first with one
 * colour and then with the other. Start sits the player down and waits for the turn; after a move,
 * WaitForTurn waits until it has been answered and the opponent has played. Results are read from
 * the game state, the scene and the log of the server. Squares are named by row and column, so
 * Square64 is row 6, column 4 of the board.
 */
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

/// <summary>Chess by mouse, from both sides.</summary>
public sealed class ChessTableTests : PlayedTable
{
    /// <summary>The answer must not come between two clicks.</summary>
    private protected override LocalServerOptions ServerOptions => base.ServerOptions with { OpponentPause = TimeSpan.FromSeconds(3) };

    [Theory]
    [InlineData("Arabic")]
    [InlineData("English")]
    public void A_game_is_played_to_its_summary_and_the_next_one_with_the_other_pieces(string language)
    {
        using var host = Start(language);
        host.Click("Square64");
        host.Click("Square44");
        WaitForTurn(host);
        Assert.Equal("p", (string?)GameStore.Read("board")![4]![4]![1]);

        host.Click("ChessDrawButton");
        host.Click("Offer");
        // The offer is turned down with a popup, which is dismissed so that it does not lie over
        // the next buttons.
        host.Until(() => PopupsScheduler.ContainsPopup("chess_warning"), "the refusal", 30);
        PopupsScheduler.DismissAll();

        host.Click("ResignButton");
        host.Click("Cancel");
        // A popup is left open on purpose: resigning has to work with it there.
        ChessGameUI.Instance!.CreatePopup("ChoosePawnsPopUp");
        host.Click("ResignButton");
        host.Click("Resign");
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 30);
        host.Seconds(2);
        Assert.Equal(I18n.T("ingame.chess.message_resign.own"), Scenes.Find("Reason")!.Get<Label>()!.Text);
        // The button hides and shows the summary by turns. After the third click it is hidden, and
        // Escape brings it back.
        host.Click("ViewBoardButton");
        Assert.Null(Scenes.Find("Reason"));
        host.Click("ViewBoardButton");
        Assert.NotNull(Scenes.Find("Reason"));
        host.Click("ViewBoardButton");
        host.PressKey(Key.Escape);
        Assert.NotNull(Scenes.Find("Reason"));

        host.PlayAgain();
        WaitForTurn(host);
        Assert.Equal("b", ChessHelpers.MyColor);
        // With the black pieces the board is turned: row 1 lies below row 6, and the pawn goes
        // from row 1 to row 3.
        Assert.True(At("Square10").Y < At("Square60").Y);
        Drag(host, "Square14", "Square34");
        host.Until(() => GameStore.Read("board")![3]![4]!.HasValues, "the pawn to move", 30);
        WaitForTurn(host);
    }

    [Fact]
    public void A_piece_goes_only_where_it_may_and_only_once()
    {
        using var host = Start("English");
        // Neither drag is a legal move: a pawn cannot go three squares, and the rook in the corner
        // is blocked by its own pawn.
        Drag(host, "Square64", "Square34");
        Drag(host, "Square70", "Square50");
        // While the server is silent the first move stays unanswered, so the clicks that follow
        // try a second move in the same turn.
        Server.Control.Silent = true;
        Drag(host, "Square64", "Square44");
        host.Click("Square63");
        host.Click("Square43");
        Server.Control.Silent = false;
        WaitForTurn(host);

        // Counts requests that reached the server, so a second pawn move would show here even if
        // it had been refused.
        var moves = Server.Log.Entries.Count(entry =>
            entry.Name == "engine/update_game_state" && entry.Content.ToText().Contains("move_pawn", StringComparison.Ordinal)
        );
        Assert.Equal(1, moves);
        // Refused pieces must be back on their squares, exactly and not just nearly. Captured ones
        // have no square to compare.
        foreach (var piece in ChessBoardController.Instance!.pieces.Values.Where(piece => !piece.IsCaptured))
            Assert.Equal(ChessBoard.PlaceOf(piece.currentSquare), new(piece.Transform.LocalPosition.X, piece.Transform.LocalPosition.Y));
    }

    static System.Numerics.Vector3 At(string square) => Scenes.Find(square)!.Transform.Position;

    static void Drag(TestHost host, string from, string to)
    {
        host.Press(from);
        host.DragTo(to);
        host.Release();
        host.Seconds(0.3);
    }

    static void WaitForTurn(TestHost host)
    {
        // Right after a move it may still be the player's turn in the state, and the second wait
        // alone would end at once. This one first lets the answer come.
        host.Until(() => !GameStore.IsMyTurn() || !ChessBoard.Instance!.AwaitsAnswer, "an answer", 30);
        host.Until(() => GameStore.InState("in_hand") && GameStore.IsMyTurn(), "the player's turn", 60);
        // The clocks are told once more when the game begins, and drawn anew.
        host.Seconds(0.5);
    }

    PlayingHost Start(string language)
    {
        var host = SitDown("Chess", language);
        WaitForTurn(host);
        return host;
    }
}
