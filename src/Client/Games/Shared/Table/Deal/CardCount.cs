using Quorzel.Interface;

namespace Quorzel;

/// <summary>The number on a pile of cards. It lies above them, and is gone when there is nothing to say.</summary>
sealed class CardCount : KitObject
{
    const float Height = 52;

    /// <summary>Above all cards, as the seats are.</summary>
    const int AboveCards = 1000;

    readonly Label text = Theme.ButtonS.Label(Theme.Ivory);

    public CardCount(string name = "Count")
        : base(name)
    {
        text.Wraps = false;
        Transform.Size = new(Height);
        Components.Add(
            new Canvas
            {
                OverridesSorting = true,
                SortingLayer = SortingLayer.InGame,
                SortingOrder = AboveCards,
            }
        );
        Components.Add(Theme.Pill.Image(takesRays: false));
        Components.Add(new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(8, 0) });
        Components.Add(new ContentFitter { Width = Fit.Preferred });
        Components.Add(new LayoutElement { MinWidth = Height });
        Children.Add(new Words("Text", text));
    }

    public string Text
    {
        get => text.Text;
        set
        {
            text.Text = value;
            Object.SetActive(value != "");
        }
    }
}
