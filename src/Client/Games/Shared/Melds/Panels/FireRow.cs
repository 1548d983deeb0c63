/*
 * Shows the fire stack as a row of overlapping cards that scrolls sideways inside a popup. Build
 * makes the row and the scroll view that the other methods rely on, WhenCreated fills the row with
 * one object per card, and LateStep moves the view to the right end once. Mark counts on a card's
 * place in the row being its index in the stack, and on the nesting that Card makes: place, then
 * face, then outline.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The burnt cards side by side, as a part of a popup: the top of the fire is at the right end, which is seen first.</summary>
sealed class FireRow : Component
{
    /// <summary>
    /// BetweenCards is the step from one left edge to the next. The group's spacing is 92 - 168 =
    /// -76, so neighbours overlap by 76.
    /// </summary>
    const float CardWidth = 168,
        BetweenCards = 92,
        Raised = 28,
        Rim = 6;

    SceneObject row = null!;
    ScrollView view = null!;
    bool isScrolled;

    /// <summary>Gets the card that was pressed, as the state has it. None where there is nothing to choose.</summary>
    public Action<JToken>? Chosen { get; init; }

    static Vector2 CardSize => CardDesign.Current.Size * CardWidth / CardDesign.Current.Size.X;

    public static SceneObject Build(FireRow fire)
    {
        fire.row = new SceneObject("Cards")
        {
            Transform = { AnchorMin = new(0.5f, 0), AnchorMax = new(0.5f, 1) },
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.LowerLeft, Spacing = BetweenCards - CardWidth },
                new ContentFitter { Width = Fit.Preferred },
            },
        };
        fire.view = new ScrollView { Content = fire.row.Transform, Vertical = false };
        return new SceneObject("Fire")
        {
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new RectangleMask(),
                new LayoutElement { PreferredHeight = CardSize.Y + Raised + Rim },
                fire.view,
                fire,
            },
            Children = { fire.row },
        };
    }

    /// <summary>Raises that card and all above it.</summary>
    public void Mark(JToken lowest)
    {
        // The loop runs up from the bottom of the stack, and the flag stays set once the card is
        // met. With five cards and the one at index 2 pressed, 0 and 1 go back down while 2, 3 and
        // 4 rise. Tokens are compared by reference, so an equal copy would raise nothing.
        var isAbove = false;
        foreach (var (place, card) in GameStore.GetStack(MeldGame.Fire).Index())
        {
            isAbove |= card == lowest;
            // The row is filled only once, so a card that joined the stack later has no place
            // here.
            if (place >= row.ChildCount)
                continue;
            var face = row.Children[place].Children[0];
            face.Transform.AnchoredPosition = new(0, isAbove ? Raised : 0);
            face.Children[0].SetActive(isAbove);
        }
    }

    protected override void WhenCreated()
    {
        foreach (var card in GameStore.GetStack(MeldGame.Fire))
            row.Children.Add(Card(card));
    }

    /// <summary>Its width is known only once it has been laid out.</summary>
    protected override void LateStep()
    {
        // The flag keeps later frames from undoing the player's own scrolling.
        if (isScrolled || row.Transform.Size.X <= 0)
            return;
        isScrolled = true;
        view.HorizontalPosition = 1;
    }

    SceneObject Card(JToken card)
    {
        var size = CardSize;
        var place = new SceneObject("Card_" + card["id"].ToText())
        {
            Components =
            {
                new LayoutElement { MinWidth = size.X, MinHeight = size.Y },
            },
        };
        // The layout group moves the place, not the face within it, so Mark can lift the face
        // without the layout pulling it back.
        var face = new SceneObject("Face")
        {
            Transform =
            {
                AnchorMin = new(0.5f, 0),
                AnchorMax = new(0.5f, 0),
                Pivot = new(0.5f, 0),
                Size = size,
            },
            Components = { new Image { Sprite = Resources.Load<Sprite>(CardDesign.Current.Face((int)card["val"]!)) } },
            Children =
            {
                new SceneObject("Image")
                {
                    ActiveSelf = false,
                    Components =
                    {
                        new RoundedImage
                        {
                            IsHollow = true,
                            Radius = 14,
                            OutlineColor = Theme.BrassLight,
                            OutlineWidth = Rim,
                            TakesRays = false,
                        },
                    },
                },
            },
        };
        face.Children[0].Transform.Fill();
        // Without a handler the cards get no button. Chosen has to be set before the cards are
        // made.
        if (Chosen is { } chosen)
            face.Components.Add(new Button { Clicked = { () => chosen(card) } });
        place.Children.Add(face);
        return place;
    }
}
