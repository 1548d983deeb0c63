using System.Globalization;
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>The middle of a table on which cards are laid in rows, one for each suit.</summary>
public static class CardRows
{
    public const int Count = 4;

    /// <summary>The tag of what held cards are dropped on.</summary>
    public const string Tag = "TrixStack";

    const int Ace = 12;

    /// <summary>Open hands leave less room for them than closed ones.</summary>
    static (float Width, float Distance, float HeightOfAces, float Showing) Sizes =>
        TableLayout.Current.IsWide ? (104, 114, GameStore.recording ? 220 : 250, GameStore.recording ? 26 : 30)
        : GameStore.recording
            ? (TableLayout.Between(80, 92), TableLayout.Between(88, 98), TableLayout.Between(244, 376), TableLayout.Between(26, 34))
        : (TableLayout.Between(104, 128), TableLayout.Between(114, 138), TableLayout.Between(272, 416), TableLayout.Between(30, 44));

    static IEnumerable<int> All => Enumerable.Range(0, Count);

    /// <summary>Adds the rows to a table's cards.</summary>
    /// <param name="opening">The rank that opens a row.</param>
    public static SceneObject AddTo(SceneObject cards, int opening)
    {
        var area = TableLayout.Current.Trick.Area;
        var rows = new SceneObject("Rows")
        {
            Tag = Tag,
            Layer = CardTable.StackLayer,
            Components =
            {
                new BoxCollider { Offset = area.Middle / TableLayout.UnitsInWorld, Size = area.Size / TableLayout.UnitsInWorld },
            },
        };
        foreach (var row in All)
        {
            rows.Children.Add(
                new SceneObject(NameOf(row))
                {
                    Transform = { LocalPosition = CardTable.At(PlaceOf(row, opening)) },
                    Components =
                    {
                        new CardRow
                        {
                            Opening = opening,
                            cardScale = CardTable.ScaleFor(Sizes.Width),
                            showing = Sizes.Showing / TableLayout.UnitsInWorld,
                        },
                    },
                }
            );
        }
        cards.Children.Add(rows);
        return rows;
    }

    /// <summary>Marks where each row begins.</summary>
    /// <param name="sign">Tells which card opens the row.</param>
    public static SceneObject Places(int opening, Func<int, SceneObject> sign)
    {
        var places = new SceneObject("RowPlaces");
        var card = CardDesign.Current.Size;
        foreach (var row in All)
        {
            places.Children.Add(
                new Artwork("Marks/card-place", card * Sizes.Width / card.X)
                {
                    Image = { KeepsProportions = false },
                    Transform = { AnchoredPosition = PlaceOf(row, opening) },
                    Children = { sign(row) },
                }
            );
        }
        return places;
    }

    /// <summary>As a stack of the state.</summary>
    public static string NameOf(int row) => string.Create(CultureInfo.InvariantCulture, $"stack_t_{row}");

    static Vector2 PlaceOf(int row, int opening) =>
        new((row - (Count - 1) / 2f) * Sizes.Distance, Sizes.HeightOfAces - (Ace - opening) * Sizes.Showing);
}
