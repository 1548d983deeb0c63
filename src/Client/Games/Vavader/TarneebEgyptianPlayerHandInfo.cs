/*
 * Shows two pills at a seat: one with the bid and its suit, one with the marks from dakek and
 * out_of_call. Build makes both hidden and gives their labels to the component, and Change fills
 * them again when one of the events arrives. The bid comes from PlayerHandInfo of the current game
 * module, so the module decides when there is one to show. A pill with nothing to say is hidden.
 */
using System.Globalization;
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>The bid of a seat with its suit, and whether the seat is out of the bidding.</summary>
sealed class TarneebEgyptianPlayerHandInfo : StateWidget
{
    const float Height = 52,
        PictureSize = 40;

    /// <summary>
    /// Adds the two lists that only the second pill reads to the events that concern the bid.
    /// </summary>
    protected override string[] events { get; } = [.. PlayerHandInfo.Declarations, "change:gs:out_of_call", "change:gs:dakek"];

    /// <summary>The screen seat.</summary>
    public required int Index { get; init; }

    /// <summary>The bid, and its number.</summary>
    public required SceneObject Tulba { get; init; }
    public required Label TulbaText { get; init; }
    public required ContractMark suitImage { get; init; }

    /// <summary>What else is to be said of the seat.</summary>
    public required SceneObject dakekInfo { get; init; }
    public required Label dakekText { get; init; }

    public static SceneObject Build(int screenSeat)
    {
        // The same labels go into the pills and into the component, so that what Change writes is
        // what the player sees.
        var (bid, more) = (Theme.ButtonS.Label(Theme.BrassLight), Theme.Caption2.Label(Theme.Mist));
        var suit = new ContractMark(PictureSize);
        var (bidPill, morePill) = (Pill("Tulba", new Words("Text", bid), suit), Pill("Dakek", new Words("Text", more)));
        Place(morePill, TableLayout.Current.Seats[screenSeat]);
        return new SceneObject("HandInfo")
        {
            Components =
            {
                new TarneebEgyptianPlayerHandInfo
                {
                    Index = screenSeat,
                    Tulba = bidPill,
                    TulbaText = bid,
                    suitImage = suit,
                    dakekInfo = morePill,
                    dakekText = more,
                },
            },
            Children = { morePill, bidPill },
        };
    }

    public override void Change()
    {
        // Seats cannot be mapped before the number of players is known. Until then, or for a
        // screen seat that nobody holds, both pills stay as they are.
        var seat = GameStore.Exists("num_players") ? GameStore.MapIndexToRealIndex(Index) : -1;
        if (seat < 0)
            return;
        dakekText.Text = (IsMarked("dakek", seat), IsMarked("out_of_call", seat)) switch
        {
            (true, true) => "D + OC",
            (true, false) => "Dakek",
            (false, true) => "Out Of Call",
            _ => "",
        };
        dakekInfo.SetActive(dakekText.Text != "");
        var info = GameStore.gameModule?.PlayerHandInfo(seat);
        Tulba.SetActive(info is not null);
        if (info is null)
            return;
        var tricks = (int)info["hand_info"]!;
        // During play the number is shown as it comes; in other states it is a bid in tricks and
        // becomes a level, so 9 shows as 3.
        TulbaText.Text = (GameStore.InState("in_hand") ? tricks : TarneebEgyptian.LevelOf(tricks)).ToString(CultureInfo.InvariantCulture);
        var suit = info["suit"].ToText();
        // A bid may come without a suit, and then the pill shows the number alone.
        suitImage.Object.SetActive(suit != "");
        suitImage.Show(suit);
    }

    /// <summary>
    /// An entry that is null counts as not marked, just like a missing one.
    /// </summary>
    static bool IsMarked(string list, int seat) => (bool?)GameStore.ReadFromArray($"{list}.{seat}", false) == true;

    static SceneObject Pill(string name, params ReadOnlySpan<SceneObject> parts)
    {
        // Starts hidden until Change has something to show. The height is fixed, while the width
        // follows the content.
        var pill = new Row(name, 6, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Transform = { Size = new(0, Height) },
            Padding = new(16, 6),
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Reef,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Night,
                    OutlineWidth = 4,
                    TakesRays = false,
                },
                new ContentFitter { Width = Fit.Preferred },
            },
        };
        foreach (var part in parts)
            pill.Children.Add(part);
        return pill;
    }

    /// <summary>Above the picture, away from the edge of the screen; opposite, where there is no room above it, on the side without scores or name.</summary>
    static void Place(SceneObject pill, SeatPlace seat)
    {
        if (seat.Side == TableSide.Far)
        {
            // The pivot is the edge that stays put: 0 lets the pill grow to the right, 1 to the
            // left. Without a plate beside it, the pill also moves left by twice the seat's
            // radius, so that it clears the picture.
            pill.Transform.Pivot = new(seat.HasPlateBeside && seat.Middle.X > 0 ? 0 : 1, 0.5f);
            pill.Transform.AnchoredPosition = new(seat.HasPlateBeside ? 0 : -2 * seat.Radius, 0);
            return;
        }
        // The player's own corner of a broad table lies on either side, as one reads.
        var isRight = seat.Middle.X > 0;
        // At a seat on the right the pill's right edge is fixed and longer text grows to the left,
        // towards the middle of the table; on the left it is the other way round.
        pill.Transform.Pivot = new(isRight ? 1 : 0, 0.5f);
        pill.Transform.AnchoredPosition = new Vector2(isRight ? 50 : -50, Height);
    }
}
