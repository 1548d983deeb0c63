/*
 * Builds the scene object of one card: the root carries the CardController and the components that
 * move, scale and turn it, and the shadow, backs, veils and marks are its children. Build makes
 * the controller first, then puts the renderers and masks it holds into the tree, so that what the
 * controller changes later is what the scene shows. Cover and Hidden make the pieces that lie over
 * the face.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>What every card of a table is made from.</summary>
abstract class CardObject : ITemplate
{
    /// <summary>Puts what has the same order below the face, also where a table is small in the world, as after Pool.</summary>
    const float Behind = 0.02f;

    /// <summary>
    /// EnableCardPointer adds half of this, 0.4, to half the card's width and height, so a larger
    /// pointer also sits further out.
    /// </summary>
    const float PointerSize = 0.8f;

    public static SceneObject Build()
    {
        var design = CardDesign.Current;
        var card = new CardController
        {
            invalidMask = new(),
            burnMask = new(),
            miniMask = new(),
            dimLayer = Cover(design, SKColors.Black),
            corner = new()
            {
                Sprite = Resources.Load<Sprite>("Icons/star"),
                Size = new(0.8f),
                SortingLayer = SortingLayer.InGame,
            },
            cardPointer = new()
            {
                Sprite = Resources.Load<Sprite>("Marks/laid-off"),
                Size = new(PointerSize),
                SortingLayer = SortingLayer.InGame,
            },
            shadow = new() { SortingLayer = SortingLayer.InGame },
            backCardsParent = new("Backs") { Components = { new SortingGroup { SortingLayer = SortingLayer.InGame } } },
            sortingGroup = new() { SortingLayer = SortingLayer.InGame },
        };
        // Sets both sprite and size. At rest the margin of 52 pixels makes the shadow 1 + 104/294,
        // about 1.35 times as wide as the card.
        CardShadow.Cast(card.shadow, design.Size, isLifted: false);
        var corner = Hidden("Corner", card.corner);
        // Below the suit: the rest may lie under the next card of the hand.
        corner.Transform.LocalPosition = new(-design.Size.X / 2 + 0.42f, design.Size.Y / 2 - 1.95f, 0);
        // CardController.WhenCreated looks up its SpriteRenderer and companions on this object, so
        // the root must carry each of them.
        return new SceneObject("Card")
        {
            Layer = CardTable.CardLayer,
            Components =
            {
                card.sortingGroup,
                new SpriteRenderer { SortingLayer = SortingLayer.InGame },
                new BoxCollider { Size = design.Size },
                new CardPositioning(),
                new CardScaling(),
                new CardRotating(),
                new CardMarkerBounds(),
                card,
            },
            Children =
            {
                new SceneObject("Shadow") { Transform = { LocalPosition = new(0, 0, Behind) }, Components = { card.shadow } },
                card.backCardsParent,
                Hidden("DimLayer", card.dimLayer),
                Hidden(
                    "InvalidMask",
                    Cover(design, Theme.Walnut.WithAlpha((byte)(byte.MaxValue * Theme.States.VeilAlpha))),
                    card.invalidMask
                ),
                Hidden("BurnMask", Cover(design, Theme.Brass.WithAlpha(96)), card.burnMask),
                Hidden("MiniMask", Cover(design, Theme.Brass.WithAlpha(96)), card.miniMask),
                corner,
                Hidden("Pointer", card.cardPointer),
            },
        };
    }

    static SpriteRenderer Cover(CardDesign design, SKColor color) =>
        new()
        {
            Sprite = Resources.Load<Sprite>(design.Cover),
            Size = design.Size,
            Color = color,
            SortingLayer = SortingLayer.InGame,
        };

    static SceneObject Hidden(string name, params ReadOnlySpan<Component> components)
    {
        // Starts inactive, so a new card shows no marks, and AimsFrom stays null until
        // EnableCardPointer turns the pointer on.
        var mark = new SceneObject(name) { ActiveSelf = false };
        foreach (var component in components)
            mark.Components.Add(component);
        return mark;
    }
}
