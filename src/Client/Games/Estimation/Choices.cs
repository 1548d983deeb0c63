/*
 * A grid of buttons, each standing for a number, with at most one chosen. Numbers and Suits build
 * the two kinds, and both fill the same dictionary through Add. The owner calls Offer to say which
 * values are open and ChooseAny to have a default. A click goes through Choose and then tells the
 * owner by Picked, while a choice made in code stays silent.
 */
using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Buttons for numbers of tricks or for trumps, of which one is chosen.</summary>
sealed class Choices : KitObject
{
    const float Gap = Theme.Space.BetweenTargets,
        SuitSize = 60;
    const int InRow = 4;

    /// <summary>No trump is the strongest.</summary>
    static readonly int[] suitsByPower = [3, 2, 0, 1, -1];

    static readonly Surface chosenNumber = Theme.Buttons.Play,
        chosenSuit = SuitButtons.Paper with { Rim = Theme.Brass, RimWidth = 8 };

    /// <summary>
    /// Nothing is ever removed, so the keys keep the order in which Add put them in. Values and
    /// ChooseAny rely on that.
    /// </summary>
    readonly Dictionary<int, GenericButton> buttons = [];
    readonly Surface free,
        chosen;

    Choices(string name, Surface free, Surface chosen)
        : base(name) => (this.free, this.chosen) = (free, chosen);

    public static float CellWidth => Width(InRow);

    public static float CellHeight => TablePopup.IsTight ? 96 : 108;

    static float SuitHeight => TablePopup.IsTight ? 96 : 112;

    /// <summary>In order.</summary>
    public IEnumerable<int> Values => buttons.Keys;

    public int? Chosen { get; private set; }

    /// <summary>The player has chosen another one.</summary>
    public Action<int> Picked { get; set; } = static _ => { };

    /// <param name="last">Fills the cells that the numbers leave free.</param>
    public static Choices Numbers(int from, int to, GenericButton last)
    {
        var numbers = new Choices("Numbers", Theme.Buttons.SolidGrey, chosenNumber) { Components = { Grid(InRow, CellHeight) } };
        for (var number = from; number <= to; number++)
            numbers.Add(
                number,
                new GenericButton($"Number{number}")
                {
                    Type = Theme.Display3,
                    Text = number.ToString(CultureInfo.InvariantCulture),
                    Padding = default,
                }
            );
        // The bottom corner where reading ends: right, or left in languages that run from right to
        // left.
        var corner = new System.Numerics.Vector2(I18n.IsCurrentLangRTL() ? 0 : 1, 0);
        (last.Transform.AnchorMin, last.Transform.AnchorMax, last.Transform.Pivot) = (corner, corner, corner);
        last.Padding = default;
        // Keeps the grid from giving this button a cell of its own, so that its anchors and size
        // hold.
        last.Components.Get<LayoutElement>()!.IgnoresLayout = true;
        // Two cells and the gap between them. The last row must have two cells free: fourteen
        // numbers in rows of four leave just that.
        last.Transform.Size = new(2 * CellWidth + Gap, CellHeight);
        numbers.Children.Add(last);
        return numbers;
    }

    public static Choices Suits()
    {
        var suits = new Choices("Suits", SuitButtons.Paper, chosenSuit) { Components = { Grid(suitsByPower.Length, SuitHeight) } };
        foreach (var suit in suitsByPower)
            suits.Add(suit, new SuitButton(suit, SuitSize));
        return suits;
    }

    /// <summary>
    /// Higher is stronger: suit 3 gives 0 and -1, no trump, gives 4. A value that isn't in the list
    /// gives -1.
    /// </summary>
    public static int PowerOf(int suit) => Array.IndexOf(suitsByPower, suit);

    /// <summary>What is chosen and no longer offered is chosen no more.</summary>
    public void Offer(Func<int, bool> isOffered)
    {
        foreach (var (value, button) in buttons)
            button.Interactable = isOffered(value);
        // Looks up the chosen value directly, so whatever goes to Choose must be null or one of
        // the values.
        if (Chosen is { } last && !buttons[last].Interactable)
            Choose(null);
    }

    public void Choose(int? value)
    {
        // Dresses every button anew, which also takes the mark off the one chosen before. Null
        // leaves all of them free.
        Chosen = value;
        foreach (var (other, button) in buttons)
            Dress(button, other == value ? chosen : free);
    }

    /// <summary>The first that is offered, if none is chosen.</summary>
    public void ChooseAny()
    {
        // Does nothing if no value is offered, so Chosen can still be null afterwards.
        if (Chosen is null && buttons.Any(button => button.Value.Interactable))
            Choose(buttons.First(button => button.Value.Interactable).Key);
    }

    void Add(int value, GenericButton button)
    {
        Dress(button, free);
        button.Clicked.AddListener(() =>
        {
            // The choice is set before the owner hears of it, so a handler of Picked already reads
            // the new value.
            Choose(value);
            Picked(value);
        });
        buttons[value] = button;
        Children.Add(button);
    }

    static void Dress(GenericButton button, Surface surface)
    {
        // A suit's ink is seen to after each change of surface, so the order matters.
        button.Surface = surface;
        (button as SuitButton)?.KeepInk();
    }

    /// <summary>
    /// Columns and the gaps between them fill the room exactly. For instance, a room of 400 with
    /// gaps of 20 gives four columns (400 + 20) / 4 - 20 = 85, and 4 * 85 + 3 * 20 = 400.
    /// </summary>
    static float Width(int columns) => (TablePopup.Room + Gap) / columns - Gap;

    static GridGroup Grid(int columns, float height) => ReadingGrid.Of(columns, new(Width(columns), height), Gap);
}
