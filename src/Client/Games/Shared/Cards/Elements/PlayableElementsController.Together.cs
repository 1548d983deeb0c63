using System.Numerics;

namespace Quorzel;

// What all rows of the hand have in common.
public sealed partial class PlayableElementsController
{
    sealed class Together
    {
        /// <summary>Those between which elements move, in the order in which they came.</summary>
        public List<PlayableElementsController> Rows { get; } = [];

        /// <summary>Where what is held was picked up.</summary>
        public (SceneObject? Row, int Index) Home { get; set; }

        public Signal<SceneObject> Returned { get; } = new();
        public Signal<SceneObject> Released { get; } = new();
        public Signal<SceneObject> TappedOnce { get; } = new();
        public Signal<SceneObject> DoubleTapped { get; } = new();
        public Signal<SceneObject> DoubleTappedPrePlay { get; } = new();
        public Signal<SceneObject, Vector3> Moved { get; } = new();
        public Vote<SceneObject> SelectionValidation { get; } = new();
        public Vote<SceneObject> ElementDisconnectValidation { get; } = new();
    }

    static readonly PerRun<Together> together = new(() => new());

    /// <summary>An element was let go, wherever that was.</summary>
    public static Signal<SceneObject> OnSelectionReturned => together.Value.Returned;

    /// <summary>The same, but only while it may be played.</summary>
    public static Signal<SceneObject> OnSelectionRelease => together.Value.Released;

    /// <summary>No second tap has followed: the element stays where it is.</summary>
    public static Signal<SceneObject> OnElementTappedOnce => together.Value.TappedOnce;

    public static Signal<SceneObject> OnElementDoubleTapped => together.Value.DoubleTapped;

    /// <summary>An element was chosen before it may be played: tapped twice, or let go outside.</summary>
    public static Signal<SceneObject> OnElementDoubleTappedPrePlay => together.Value.DoubleTappedPrePlay;

    /// <summary>Raised in every frame of a drag, with the finger's place in the world.</summary>
    public static Signal<SceneObject, Vector3> OnSelectedElementMove => together.Value.Moved;

    /// <summary>All must agree before an element is picked up to be played.</summary>
    public static Vote<SceneObject> SelectionValidation => together.Value.SelectionValidation;

    /// <summary>All must agree before an element that was let go outside stays there.</summary>
    public static Vote<SceneObject> ElementDisconnectValidation => together.Value.ElementDisconnectValidation;

    public static void EnableAllControllers() => together.Value.Rows.ForEach(row => row.EnableController());

    public static void DisableAllControllers() => together.Value.Rows.ForEach(row => row.DisableController());

    public static void UpdateSelectionOffset(Vector3 offset) => together.Value.Rows.ForEach(row => row.selectionOffset = offset);

    /// <summary>What a camera must show of the whole hand.</summary>
    public static Rect GetCombinedControllersBounds() =>
        together.Value.Rows.Select(row => row.controllerBounds).DefaultIfEmpty().Aggregate((all, row) => all.Union(row));

    /// <summary>The player holds it, in or outside a row.</summary>
    public static bool IsHeld(SceneObject element) => together.Value.Rows.Exists(row => row.currentSelectedElement == element);

    /// <summary>The game has taken an element away, which may be held.</summary>
    public static void OnElementDestroyedExternally(SceneObject element)
    {
        foreach (var row in together.Value.Rows.Where(row => row.currentSelectedElement == element))
            row.DiscardElement();
    }
}
