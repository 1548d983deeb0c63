using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>What lies around the board, and what is marked on it: clocks, trays, the last move, check, and questions.</summary>
sealed partial class ChessGameUI : TableUIController
{
    const int Nobody = -1;

    static readonly PerRun<ChessGameUI?> latest = new(() => null);

    protected override string[] events { get; } =
    ["change:gs", "change:gs:hand_state", "change:gs:state", "change:gs:in_action", "change:gs:hs:player_turn", "change:gs:num_turns"];

    int playerTurn = Nobody;

    /// <summary>The game was on when the table was last drawn.</summary>
    bool gameStarted;

    /// <summary>The clocks are to be read again.</summary>
    bool resetTimer;

    /// <summary>A timeout has been reported.</summary>
    bool requestedPass;

    /// <summary>The player's own offer of a draw waits for its answer.</summary>
    bool requstedDraw;

    /// <summary>The move that is marked on the board.</summary>
    string markedMove = "";

    bool isRestoring;

    [ReturnsAlive]
    public static ChessGameUI? Instance => latest.Value.OrNull();

    public required ChessBoard chessBoard { get; init; }

    public required ChessClock myTimer { get; init; }
    public required ChessClock opponentTimer { get; init; }

    /// <summary>The tray on the player's own side, with what he has taken, and the opponent's.</summary>
    public required ChessTray deadPawnsPlayer0 { get; init; }
    public required ChessTray deadPawnsPlayer1 { get; init; }

    public required ChessMark moveFromMarker { get; init; }
    public required ChessMark moveToMarker { get; init; }
    public required ChessMark checkFromMarker { get; init; }
    public required ChessMark checkToMarker { get; init; }

    static bool IsCheck => GameStore.Read("check") is JArray { Count: > 0 };

    public static int PlayerTurn() => (int)GameStore.Read("hs.player_turn", 0);

    public override void Change()
    {
        base.Change();
        // A clock or an offer leaves a piece in the player's hand.
        if (GameStore.HasChanged("legal_moves"))
            chessBoard.DisableAllLegalMoves();
        RenderDeadPawns();
        RenderCheck();
        RenderClocks();
        gameStarted = GameStore.InState("in_hand");
        RenderDraw();
        var isMyTurn = GameStore.MapIndexToUIIndex(playerTurn) == 0;
        myTimer.SetTurn(isMyTurn);
        opponentTimer.SetTurn(!isMyTurn);
        ShowPromotion(isMyTurn);
    }

    public void RenderDeadPawns()
    {
        if (GameStore.Read("dead_pawns") is not JArray dead)
            return;
        var isWhite = ChessHelpers.MyColor == "w";
        deadPawnsPlayer0.Show((JArray)dead[isWhite ? 1 : 0], isWhite ? "b" : "w", isRestoring);
        deadPawnsPlayer1.Show((JArray)dead[isWhite ? 0 : 1], isWhite ? "w" : "b", isRestoring);
    }

    public void RenderCheck()
    {
        checkFromMarker.Hide();
        checkToMarker.Hide();
        if (IsCheck)
            Mark("check", checkFromMarker, checkToMarker);
    }

    /// <summary>The mark of the king in check gives way to the one of the selected piece.</summary>
    public void ShowCheck(bool isKingSelected)
    {
        if (IsCheck)
            checkToMarker.SetAlpha(isKingSelected ? byte.MinValue : byte.MaxValue);
    }

    public void RenderPlayerMoves()
    {
        if (GameStore.Read("last_move") is not JArray move || move.ToText() == markedMove)
            return;
        markedMove = move.ToText();
        Mark("last_move", moveFromMarker, moveToMarker);
    }

    protected override void Restore()
    {
        isRestoring = resetTimer = true;
        markedMove = "";
        moveFromMarker.Hide();
        moveToMarker.Hide();
        base.Restore();
        isRestoring = false;
    }

    protected override void WhenCreated()
    {
        latest.Value = this;
        base.WhenCreated();
    }

    protected override void Step()
    {
        if (!gameStarted || GameStore.IsReplayStopped)
            return;
        myTimer.Run();
        opponentTimer.Run();
        if (requestedPass || MathF.Min(myTimer.Left, opponentTimer.Left) >= 0)
            return;
        requestedPass = true;
        ChessActions.RequestPass();
    }

    static void Mark(string key, ChessMark from, ChessMark to)
    {
        var squares = GameStore.Read(key)!;
        from.Show(ChessBoard.PlaceOf(squares[0]!.ToSquare()), after: 0);
        to.Show(ChessBoard.PlaceOf(squares[1]!.ToSquare()), after: 0.3);
    }

    void RenderClocks()
    {
        var turn = PlayerTurn();
        if (turn != playerTurn || resetTimer)
        {
            resetTimer = false;
            playerTurn = turn;
            RenderPlayerMoves();
            if (GameStore.Read("players_timer") is JArray left)
            {
                var (whole, me) = ((int)GameStore.Read("chess_player_time", 0), GameStore.GetMyIndex());
                var haveRun = GameStore.InState(["in_hand", "paused", "after_hands"]);
                myTimer.Load(haveRun ? (float)left[me] : whole, whole);
                opponentTimer.Load(haveRun ? (float)left[1 - me] : whole, whole);
            }
        }
        if (gameStarted)
            return;
        resetTimer = true;
        ChessActions.GetGlobalTimer();
    }

    /// <summary>An offer that has ended while the game goes on was refused.</summary>
    void RenderDraw()
    {
        var offeredBy = (int)GameStore.Read("request_draw", Nobody);
        var isMine = GameStore.IAmPlaying() && offeredBy == GameStore.GetMyIndex();
        if (requstedDraw && !isMine && gameStarted)
            ShowWarningPopUp("ingame.chess.draw_rejected");
        requstedDraw = isMine;
        if (offeredBy != Nobody && !isMine && GameStore.IAmPlaying())
            CreatePopup("ChessDrawPopUp");
        else
            DisablePopUp("ChessDrawPopUp");
    }

    void ShowPromotion(bool isMyTurn)
    {
        if (!gameStarted || !isMyTurn)
        {
            DisablePopUp("ChoosePawnsPopUp", "ConfirmDrawPopUp", "ConfirmResignPopUp");
        }
        else if ((bool)GameStore.Read("promotion", false))
        {
            RenderPlayerMoves();
            if (GameStore.IAmPlaying())
                CreatePopup("ChoosePawnsPopUp");
        }
    }
}
