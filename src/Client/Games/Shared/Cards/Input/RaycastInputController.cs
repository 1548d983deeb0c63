using System.Numerics;

namespace Quorzel;

/// <summary>
/// Turns what the finger does on the table into plays: a press lifts a card of the hand, holding it drags it, and a
/// drop, a double tap or a swipe upwards plays it. What of that a game allows, its <see cref="RaycasterGame"/> knows.
/// </summary>
public sealed partial class RaycastInputController : StateWidget
{
    const int Nothing = -2;
    const float Follow = 0.05f,
        Return = 0.1f,
        Growth = 5;

    static readonly PerRun<RaycastInputController?> current = new(() => null);

    protected override string[] events { get; } = ["change:gs", "change:gs:hs:player_turn"];
    RaycasterGame? rg;
    bool canRaycast,
        isTouched;
    int cardIndex;

    /// <summary>The stack that was pressed: the hand, or a meld.</summary>
    StackSortingController? stackSortingController;

    [ReturnsAlive]
    public static RaycastInputController? ins => current.Value.OrNull();

    /// <summary>Of a card held outside the hand.</summary>
    public float cardScaleOutOfStack { get; set; } = 1;

    public SaneTableController saneTableController { get; set; } = null!;

    /// <summary>The card that is held.</summary>
    public CardController? CardController { get; set; }

    public bool IsCardSelected => CardController != null;

    /// <summary>Its place in the hand, or -1.</summary>
    public int CardIndex => IsCardSelected ? cardIndex : -1;

    /// <summary>The place that it had before the player moved it within the hand, or -1.</summary>
    public int OriginalCardIndexAfterRelease { get; private set; } = -1;

    public int LastCardIndexPlayed => OriginalCardIndexAfterRelease != -1 ? OriginalCardIndexAfterRelease : cardIndex;

    /// <summary>The player is putting the hand in order.</summary>
    public bool IsCardOrdering =>
        CardController.OrNull()?.CardPositioning.IsDragging == true && !IsCardOutOfStack && RG_DragAndReorderOption;

    /// <summary>The card is held outside the hand.</summary>
    public bool IsCardOutOfStack { get; private set; }

    public bool IsDraggingOutOfStack { get; private set; }

    /// <summary>The value of the first card pressed; -2 while no finger is down.</summary>
    public int FirstTouchCardValue { get; set; } = Nothing;

    public float CardScaleOutOfStack => cardScaleOutOfStack;

    public bool RG_DragAndReorderOption => rg is { DragAndReorderOption: true };

    static Vector3 Pointed => Pointer.WorldPosition;

    bool IsPlayable => rg!.CanPlayWithCards(GameStore.Read("state").ToText());

    bool IsMyTurn => rg!.IsMyTurn;

    public static bool InHandState() => GameStore.InState("in_hand");

    /// <summary>Whether a press here reaches the table, past the interface.</summary>
    /// <param name="specificPopUp">Only an element whose name holds this is in the way.</param>
    public static bool CanRaycast(string specificPopUp) =>
        HitTest
            .All(Pointer.Position)
            .TrueForAll(hit =>
                specificPopUp == ""
                    ? hit.Layer != SceneObject.InterfaceLayer
                    : !hit.Object.Name.Contains(specificPopUp, StringComparison.Ordinal)
            );

    protected override void WhenCreated()
    {
        current.Value = this;
        SetRaycaster();
    }

    protected override void WhenEnabled()
    {
        if (rg is not null)
            base.WhenEnabled();
    }

    protected override void Step()
    {
        if (rg is null)
            return;
        if (Pointer.WentDown)
        {
            isTouched = true;
            canRaycast = CanRaycast("");
            if (canRaycast && !dragMode)
                Press();
        }
        if (Pointer.IsHeld && canRaycast)
            Hold();
        if (Pointer.WentUp)
        {
            isTouched = false;
            FirstTouchCardValue = Nothing;
            if (canRaycast)
                Release();
            canRaycast = false;
        }
        CountDown();
    }

    void SetRaycaster()
    {
        rg = DropRulesAttribute.Find(GameStore.GetGameModuleName(), GameStore.gameModule, OurSceneManager.GetActiveScene())?.Create();
        if (rg is null)
            Log.Error("You need to add a raycaster for this game module");
    }
}
