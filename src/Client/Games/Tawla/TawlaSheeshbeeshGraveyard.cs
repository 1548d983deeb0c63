using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Where the taken pawns of a seat wait to come in again.</summary>
sealed class TawlaSheeshbeeshGraveyard : StateWidget
{
    /// <summary>The first graveyard among the places that a move may begin from.</summary>
    public const int FirstIndex = 26;

    const int FirstOrder = 4,
        ShownFrom = 2;

    protected override string[] events { get; } = ["change:gs", "change:gs:board", "change:gs:hs:player_turn"];

    /// <summary>The real seat.</summary>
    public int Index { get; private set; } = -1;

    public required TawlaBoxCounter boxCounter { get; init; }

    public required SpriteRenderer validCellSprite { get; init; }

    public required Animator validCellAnimator { get; init; }

    bool playerGraveyard => Index == GameStore.GetMyIndex();

    JArray? KilledPawns => GameStore.InState("in_hand") && Index >= 0 ? (GameStore.Read("killed_pawns") as JArray)?[Index] as JArray : null;

    public void Init(int index)
    {
        Index = index;
        Object.Name = $"graveyard_cell-{index}";
    }

    public bool IsValidSource() => playerGraveyard && GameStore.IsMyTurn() && KilledPawns is { Count: > 0 };

    public int GetLastPawnInGraveyard() => (int?)KilledPawns?.LastOrDefault() ?? -1;

    public void EnableAllSourcesIndeicators(bool value)
    {
        validCellSprite.Object.SetActive(value);
        validCellAnimator.SetBool("scale_down_up", true);
    }

    public override void Change() => Draw(isRestoring: false);

    protected override void Restore() => Draw(isRestoring: true);

    void Draw(bool isRestoring)
    {
        EnableAllSourcesIndeicators(IsValidSource() && TawlaBoardController.CanMove);
        if (KilledPawns is not { } killed)
            return;
        for (var place = 0; place < killed.Count; place++)
        {
            var pawn = TawlaBoardController.ins.pawns[(int)killed[place]];
            if (isRestoring)
                MoveToGraveyard(pawn, place).Arrive();
            else if (pawn.CellIndex != FirstIndex + Index)
                Routines.Start(MovePawnToGraveyard(pawn, place), GameStore.GAME_COROUTINES);
        }
        boxCounter.Object.SetActive(killed.Count >= ShownFrom);
        boxCounter.SetCount(killed.Count);
    }

    /// <summary>Only once the other pawn has landed on it.</summary>
    IEnumerator<Wait> MovePawnToGraveyard(TawlaPawnController killed, int place)
    {
        if ((int?)GameStore.Read("last_move.pawn_id") is { } mover)
        {
            while (TawlaBoardController.ins.pawns[mover].StartMove)
                yield return Wait.NextFrame;
        }
        // A whole state may have come meanwhile.
        if (this == null || KilledPawns is not { } pawns || pawns.All(pawn => (int)pawn != killed.ID))
            yield break;
        killed.Sound = TawlaSounds.PlayMovePawn;
        MoveToGraveyard(killed, place);
    }

    TawlaPawnController MoveToGraveyard(TawlaPawnController pawn, int place)
    {
        pawn.SetSprite(small: false, TawlaBoardController.GetLargePawnSprite(pawn.ID));
        pawn.SetSortingOrder(2 * place + FirstOrder);
        pawn.MoveToPosLinear(FirstIndex + Index, [Transform.AnchoredPosition]);
        return pawn;
    }
}
