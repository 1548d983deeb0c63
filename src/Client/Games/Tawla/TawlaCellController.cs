using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace Quorzel;

/// <summary>A point of the board, or a box beside it: what lies there, and whether the player may begin or end a move there.</summary>
sealed partial class TawlaCellController : StateWidget
{
    static readonly SKColor destination = new(0xFFFFDC7A);

    protected override string[] events { get; } = ["change:gs", "change:gs:board", "change:gs:hs:player_turn"];

    /// <summary>In the state; it depends on where the player sits.</summary>
    public int Index { get; private set; } = -1;

    /// <summary>It belongs to the far row, and fills downwards.</summary>
    public bool isItUpper { get; private set; }

    public bool IsValidSource { get; private set; }

    public bool IsValidDestination { get; private set; }

    public required BoxCollider boxCollider2D { get; init; }

    /// <summary>None beside a box.</summary>
    public TawlaBoxCounter? boxCounter { get; init; }

    /// <summary>The line round a point.</summary>
    public SpriteRenderer? validCellSprite { get; init; }

    public Animator? validCellAnimator { get; init; }

    /// <summary>Shows newcomers which way to go.</summary>
    public SceneObject? arrowTurn { get; init; }

    /// <summary>Where a box begins to fill.</summary>
    public Transform? firstPawnPos { get; init; }

    /// <summary>Lights up where a pawn may go.</summary>
    public required SceneObject cellHighlightParticle { get; init; }

    /// <summary>Where the pawn would lie then.</summary>
    public SceneObject? landing { get; init; }

    /// <summary>The arrow is on show, for the first and only time.</summary>
    bool isHinted;

    bool isItContainer => boxCounter == null;

    static string ArrowKey => GameStore.GetGameModuleName() + "ArrowTurn";

    public void Init(int index, bool isItUpper)
    {
        Index = index;
        Object.Name = $"cell-{index}";
        this.isItUpper = isItUpper;
    }

    public override void Change() => Draw(isRestoring: false);

    protected override void Restore() => Draw(isRestoring: true);

    public void SetValidSource(bool flag) => IsValidSource = flag;

    public bool IsItValid() => TawlaBoardController.CanMove && TawlaBoardController.GetValidMoves(Index) is not null;

    public void EnableValidSourceIndicator(bool value)
    {
        var shown = value && IsValidSource;
        if (validCellSprite != null)
        {
            validCellSprite.Object.SetActive(shown);
            validCellSprite.Color = SKColors.White;
            validCellAnimator!.SetBool("scale_down_up", true);
        }
        if (arrowTurn != null)
        {
            var isAtStart = IsValidSource && GetCellCount() == (GameStore.IsQuickGame() ? 5 : 15);
            if (isAtStart && StorageHelper.ES3_Load(ArrowKey, 0) == 0)
            {
                StorageHelper.ES3_Save(ArrowKey, 1);
                isHinted = true;
            }
            isHinted &= isAtStart;
            arrowTurn.SetActive(isHinted);
        }
    }

    public void SetValidDestination(bool valid)
    {
        IsValidDestination = valid;
        cellHighlightParticle.SetActive(valid);
        if (!valid)
            return;
        if (validCellSprite != null)
        {
            validCellSprite.Object.SetActive(true);
            validCellAnimator!.SetBool("scale_down_up", false);
            validCellSprite.Color = destination;
        }
        if (landing != null)
            landing.Transform.AnchoredPosition =
                NextOnTop(takes: GameStore.IsTawlaSheeshbeesh() && Pawns() is [var pawn] && !TawlaBoardController.IsItMyPawn((int)pawn!))
                - Transform.AnchoredPosition;
        if (isItContainer)
            TawlaSounds.PlayContainerCell();
    }

    public int GetCellCount() => Pawns()?.Count ?? 0;

    void Draw(bool isRestoring)
    {
        if (Pawns() is not { } pawns)
            return;
        Sort(pawns, isRestoring);
        if (boxCounter != null)
            boxCounter.SetCount(pawns.Count);
        SetValidSource(IsItValid());
        // Drawn again for another reason, it keeps the marks of what is selected.
        if (TawlaRaycastInputController.sourceCell >= 0)
            return;
        EnableValidSourceIndicator(true);
        SetValidDestination(false);
    }

    /// <summary>The lowest first; none at all before the board is known.</summary>
    JArray? Pawns() => (GameStore.Read("board") as JArray)?[Index] as JArray;
}
