/*
 * Shows beside a seat up to five small cards that its player has laid open. BuildAll makes one row
 * for each seat of the current layout, with its images created once and hidden. Change then asks
 * the game module for the open cards of the stack and fills, marks or hides the images, so no
 * objects are made during play.
 */
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>The cards of another seat that everybody may see, in small: those that were doubled, above all.</summary>
public sealed class OpenCardsRow : StateWidget
{
    const int Places = 5;
    const float Width = 62,
        Height = 105,
        Gap = 4,
        MarkSize = 36;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:hs:stacks"];

    /// <summary>As a stack of the screen.</summary>
    public required string stack { get; init; }

    public required Image[] tadbeelCards { get; init; }

    /// <summary>Those of every seat, beside its fan.</summary>
    public static SceneObject BuildAll()
    {
        var all = new SceneObject("OpenCards");
        for (var seat = 0; seat < TableLayout.Current.Seats.Length; seat++)
            all.Children.Add(Build(seat));
        return all;
    }

    static SceneObject Build(int screenSeat)
    {
        var seat = TableLayout.Current.Seats[screenSeat];
        // The component below receives this same array while it is still empty; the loop after it
        // fills the places, so it must not be replaced by a new array.
        var images = new Image[Places];
        var belowSide = TableLayout.Between(186, 224);
        // The second value is the horizontal pivot. With 1 a row at the right keeps its right edge
        // at 510 and grows inwards; with 0 the left edge stays and the row grows to the right.
        var (place, edge) = seat.Side switch
        {
            TableSide.Right => (new Vector2(510, seat.Middle.Y - belowSide), 1),
            TableSide.Left => (new Vector2(-510, seat.Middle.Y - belowSide), 0),
            // Beside the name: below it questions lie.
            TableSide.Far => (new Vector2(178, seat.Middle.Y - 70), 0),
            _ => (new Vector2(178, seat.Middle.Y + 130), 0),
        };
        // The width starts at 0 and is fitted to the visible cards: three of them need 3 * 62 + 2
        // * 4 = 194.
        var row = new SceneObject($"OpenCards{screenSeat}")
        {
            Transform =
            {
                Pivot = new(edge, 0.5f),
                AnchoredPosition = place,
                Size = new(0, Height),
            },
            Components =
            {
                new HorizontalGroup { Spacing = Gap },
                new ContentFitter { Width = Fit.Preferred },
                new OpenCardsRow { stack = $"stack_p_{screenSeat}", tadbeelCards = images },
            },
        };
        for (var i = 0; i < Places; i++)
        {
            images[i] = new Image { KeepsProportions = true, TakesRays = false };
            row.Children.Add(
                new SceneObject("Card")
                {
                    ActiveSelf = false,
                    Components =
                    {
                        images[i],
                        new LayoutElement { PreferredWidth = Width, PreferredHeight = Height },
                    },
                    Children =
                    {
                        new Artwork("Marks/doubled", MarkSize) { Transform = { AnchoredPosition = new(Width / 2 - 8, Height / 2 - 8) } },
                    },
                }
            );
        }
        return row;
    }

    public override void Change()
    {
        // Before there are stacks the name can't be mapped. The empty name then stands for no
        // cards, and the game module isn't asked.
        var real = GameStore.Exists("hs.stacks") ? GameStore.MapStackNameToRealStackName(stack) : "";
        // The player's own row stays empty, but somebody who only watches does see the open cards
        // of screen seat 0.
        var open = real == "" || IsOwnHand ? [] : GameStore.gameModule!.GetCircleStackCards(stack, real, closeCards: false);
        // Runs over the places and not over the cards, so that images left from a longer row are
        // hidden. Cards past the fifth get no image.
        for (var i = 0; i < tadbeelCards.Length; i++)
        {
            tadbeelCards[i].Object.SetActive(i < open.Count);
            if (i >= open.Count)
                continue;
            var value = (int)open[i]["val"]!;
            tadbeelCards[i].Sprite = Resources.Load<Sprite>(value < 0 ? CardDesign.Current.Back : CardDesign.Current.MiniFace(value));
            // Child 0 is the mark that Build put into the card, so nothing may be added before it.
            // A negative value is a closed card, which shows its back and never the mark.
            tadbeelCards[i].Object.Children[0].SetActive(value >= 0 && (bool?)open[i]["doubled"] == true);
        }
    }

    /// <summary>Players have theirs in the hand, with a mark.</summary>
    bool IsOwnHand => stack == "stack_p_0" && GameStore.IAmPlaying();
}
