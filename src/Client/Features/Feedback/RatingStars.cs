using Quorzel.Interface;

namespace Quorzel;

/// <summary>Five stars, as many of them full as the player gives. The fifth has a picture of its own.</summary>
public sealed class RatingStars : Component
{
    const int Count = 5;
    const float Size = 136,
        Room = 156;

    readonly Image[] stars = new Image[Count];

    /// <summary>What so many stars mean, in a word.</summary>
    Label word = null!;

    public UiEvent<int> Chosen { get; } = new();

    /// <summary>Shows a rating that is given already.</summary>
    public bool IsLocked { get; set; }

    internal static SceneObject Build(out RatingStars rating)
    {
        var made = rating = new RatingStars { word = Theme.Title3.Label(Theme.BrassLight) };
        var row = new Row("Stars", alignment: Alignment.MiddleCenter);
        for (var i = 0; i < Count; i++)
        {
            var rate = i + 1;
            made.stars[i] = new Image { TakesRays = false };
            row.Children.Add(
                new SceneObject($"Star{rate}")
                {
                    Components =
                    {
                        new Image { Color = SkiaSharp.SKColors.Transparent },
                        new LayoutElement { PreferredWidth = Room, PreferredHeight = Room },
                        new Button { Tints = Tints.None, Clicked = { () => made.Choose(rate) } },
                    },
                    Children =
                    {
                        new SceneObject("Star") { Transform = { Size = new(Size) }, Components = { made.stars[i] } },
                    },
                }
            );
        }
        made.Show(0);
        var field = PopupPanel.Field(
            "Rating",
            row,
            new SceneObject("Word")
            {
                Components =
                {
                    made.word,
                    new LayoutElement { MinHeight = Theme.Title3.Size * 1.5f },
                },
            }
        );
        field.Components.Add(made);
        return field;
    }

    public void Show(int rate)
    {
        for (var i = 0; i < Count; i++)
            stars[i].Sprite = Resources.Load<Sprite>(
                "Feedback/star-"
                    + (
                        i >= rate ? "empty"
                        : i == Count - 1 ? "fifth"
                        : "full"
                    )
            );
        word.Text = rate == 0 ? "" : I18n.T($"rating.stars_{rate}");
    }

    void Choose(int rate)
    {
        if (IsLocked)
            return;
        Show(rate);
        Chosen.Raise(rate);
    }
}
