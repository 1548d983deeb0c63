using Newtonsoft.Json.Linq;

namespace Quorzel;

// Shows the walks that the server tells of, and lets the player choose the next.
sealed partial class LudoBoardController
{
    /// <summary>What was played last. The server writes a new value for each move.</summary>
    JToken? saved_last_moves;

    /// <summary>What was offered last. Until it is new, the player has answered already, or still thinks.</summary>
    JToken? offered;

    Sequence? walk;

    /// <summary>Where the pawns of the present walks end.</summary>
    List<(int Pawn, int Cell)> ends = [];

    public override void Change()
    {
        if (GameStore.Read("last_moves") is JArray walks && walks != saved_last_moves)
        {
            saved_last_moves = walks;
            Play(walks);
        }
        if (GameStore.Read("valid_moves") != offered)
            OfferPawns();
    }

    public void SetPawnsAsNotControllable()
    {
        foreach (var pawn in pawns)
        {
            pawn.SetControlable(false);
            pawn.validMoves = pawn.invalidMoves = [];
        }
    }

    public void SetPawnsAsControllable()
    {
        if (GameStore.Read("valid_moves") is not JArray { Count: > 0 } moves)
            return;
        if (GameStore.IsMyTurn())
            LudoAudioManager.PlayPawnSelectSound();
        foreach (var move in moves)
        {
            var pawn = pawns[(int)move["pawn_id"]!];
            pawn.SetControlable(true);
            (pawn.validMoves, pawn.invalidMoves) = (Dice(move, "pawn_valid_dices"), Dice(move, "pawn_invalid_dices"));
        }
    }

    /// <summary>The player has tapped a pawn: it moves, unless there is a die to choose.</summary>
    public void ValidatePawnMovement(int pawnID)
    {
        var (valid, invalid) = (pawns[pawnID].validMoves, pawns[pawnID].invalidMoves);
        optionsTooltip.CloseOptions();
        if (valid.Length + invalid.Length > 1)
        {
            LudoAudioManager.PlayTooltipSound();
            SetPawnsAsNotControllable();
            optionsTooltip.OpenOptions(pawnID, valid, invalid);
        }
        else if (valid.Length == 1)
        {
            Move(pawnID, valid[0]);
        }
    }

    /// <summary>Until the server has answered, nothing else may be moved.</summary>
    public void Move(int pawnID, int die)
    {
        optionsTooltip.CloseOptions();
        SetPawnsAsNotControllable();
        LudoActions.MovePawn(pawnID, die);
    }

    public void CloseTooltip()
    {
        SetPawnsAsControllable();
        optionsTooltip.CloseOptions();
    }

    static int[] Dice(JToken move, string name) => [.. (move[name] ?? new JArray()).Select(die => (int)die)];

    void OfferPawns()
    {
        offered = GameStore.Read("valid_moves");
        optionsTooltip.CloseOptions();
        SetPawnsAsNotControllable();
        SetPawnsAsControllable();
    }

    void Play(JArray walks)
    {
        FinishWalk();
        optionsTooltip.CloseOptions();
        walk = Tweens.Sequence();
        for (var number = 0; number < walks.Count; number++)
        {
            var (pawn, path) = (pawns[(int)walks[number]["pawn_id"]!], walks[number]["pawn_path"]!.Select(cell => (int)cell).ToArray());
            if (path.Length == 0)
                continue;
            var hops = GetOnCellPawns(pawn.currentCell).Count <= 1;
            foreach (var cell in path)
                walk.Call(() => pawn.StepOnto(cell, hops)).Interval(LudoPawn.StepTime);
            if (number == 0 && walks.Count > 1)
                walk.Call(pawn.PlayCaptureParticle).Call(LudoAudioManager.PlayCaptureSound);
            if (IsSafeCell(path[^1]))
                walk.Call(cells[path[^1]].SafeCell).Call(LudoAudioManager.PlayShieldSound);
            ends.Add((pawn.pawnID, path[^1]));
        }
        walk.Call(ends.Clear);
    }

    /// <summary>A walk that is still under way jumps to its end.</summary>
    void FinishWalk()
    {
        walk?.Kill();
        foreach (var (pawn, cell) in ends)
        {
            var left = pawns[pawn].currentCell;
            pawns[pawn].Place(cell);
            LayOut(left);
            LayOut(cell);
        }
        ends = [];
    }

    static bool IsSafeCell(int cellID) => GameStore.Read("safe_cells") is JArray safe && safe.Any(cell => (int)cell == cellID);
}
