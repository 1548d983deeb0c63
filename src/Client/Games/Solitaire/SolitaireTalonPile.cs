/*
 * Shows the closed cards as a card back or, when none are left, as an empty place with a short
 * label. Change picks between the two from the player's own entries in the game state and
 * remembers the result in isEmpty, which Click reads for its sound. A click turns nothing here: it
 * sends an action, and the picture follows when the state changes. Score changes come over a
 * separate event and only raise a toast.
 */
using System.Globalization;
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>The closed cards: a click turns the next ones, or takes all up again.</summary>
public sealed class SolitaireTalonPile : DrawPile
{
    const string EmptyTalon = "empty_talon";

    bool isEmpty;

    protected override string[] events { get; } = ["change:gs", "change:gs:empty_talon", "change:gs:free_talon_flips"];

    public required SceneObject full { get; init; }

    public required SceneObject empty { get; init; }

    public required Label talonText { get; init; }

    protected override IReadOnlyList<SpriteRenderer> Closed => [full.Get<SpriteRenderer>()!];

    public static SceneObject Build(Vector2 place, float cardWidth)
    {
        // The size follows from the design's own size and one scale for the wanted width, so the
        // card keeps its proportions. Both pictures and the collider use it.
        var size = CardDesign.Current.Size * CardTable.ScaleFor(cardWidth);
        var text = Theme.ButtonM.Label(Theme.BrassLight);
        text.Wraps = false;
        var talon = new SolitaireTalonPile
        {
            full = new("Full")
            {
                Components =
                {
                    new SpriteRenderer
                    {
                        Sprite = Resources.Load<Sprite>(CardDesign.Current.Back),
                        Size = size,
                        SortingLayer = SortingLayer.InGame,
                        SortingOrder = 1,
                    },
                },
            },
            empty = new("Empty")
            {
                ActiveSelf = false,
                Components =
                {
                    new SpriteRenderer
                    {
                        Sprite = Resources.Load<Sprite>("Solitaire/talon-empty"),
                        Size = size,
                        SortingLayer = SortingLayer.InGame,
                    },
                },
                Children =
                {
                    new Words("Count", text)
                    {
                        // The label sits a quarter of the card's height below the middle. Its
                        // scale turns layout units into world units, without which the text would
                        // come out far too large.
                        Transform = { LocalPosition = new(0, -size.Y / 4, 0), LocalScale = new(1 / TableLayout.UnitsInWorld) },
                        Components =
                        {
                            new Canvas
                            {
                                // A sorting of its own puts the text at order 2, above the card
                                // back at 1.
                                OverridesSorting = true,
                                SortingLayer = SortingLayer.InGame,
                                SortingOrder = 2,
                            },
                        },
                    },
                },
            },
            talonText = text,
        };
        // Both faces are children from the start and share one collider, so the place can be
        // clicked whether cards are left or not.
        return new SceneObject("Talon")
        {
            Transform = { LocalPosition = CardTable.At(place) },
            Components =
            {
                new BoxCollider { Size = size },
                talon,
            },
            Children = { talon.empty, talon.full },
        };
    }

    public override void Change()
    {
        // Without an entry for the player the talon counts as not empty, and the card back is
        // shown.
        isEmpty = (bool)GameStore.ReadFromArray($"{EmptyTalon}.{GameStore.GetMyIndex()}", false)!;
        full.SetActive(!isEmpty);
        empty.SetActive(isEmpty);
        var flips = (int)GameStore.ReadFromArray($"free_talon_flips.{GameStore.GetMyIndex()}", 0)!;
        // Who plays alone sees no label. Otherwise 2 free flips read "2/3", and with none left the
        // fixed text "-20" stands there; it isn't read from the state.
        talonText.Text =
            SolitaireHelper.IsSinglePlayerGame() ? ""
            : flips > 0 ? string.Create(CultureInfo.InvariantCulture, $"{flips}/3")
            : "-20";
    }

    protected override void Click()
    {
        // The sound belongs to drawing, so it is left out on an empty talon. The action is sent in
        // both cases, since the same one also takes the cards up again.
        if (!isEmpty)
            GameStore.gameModule?.PlayGameSound("solitaire_talon_draw", false, 0);
        Solitaire.TalonClicked();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        // This event has its own handler and is therefore not among the events above, which lead
        // to Change.
        GameEventManager.On(this, ["change:gs:score"], ChangeScoresChanges);
    }

    void ChangeScoresChanges() => SolitaireStacks.TellChange("waste", Transform.Position);
}
