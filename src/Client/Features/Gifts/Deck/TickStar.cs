using Quorzel.Interface;

namespace Quorzel.SocialGifting;

/// <summary>Marks what is chosen, in the upper corner where reading ends. Hidden until it is.</summary>
sealed class TickStar : KitObject
{
    const float Size = 60,
        IconSize = 34;

    public TickStar(string name = "Checkmark")
        : base(name)
    {
        var side = I18n.IsCurrentLangRTL() ? 0 : 1;
        (Transform.AnchorMin, Transform.AnchorMax, Transform.Size) = (new(side, 1), new(side, 1), new(Size));
        Transform.AnchoredPosition = new(side == 0 ? Size / 4 : -Size / 4, -Size / 4);
        Components.Add(
            new Image
            {
                Sprite = Resources.Load<Sprite>("Marks/star"),
                Color = Theme.Brass,
                TakesRays = false,
            }
        );
        Components.Add(new LayoutElement { IgnoresLayout = true });
        Children.Add(new Icon("check", Theme.Ink, IconSize));
        Object.ActiveSelf = false;
    }
}
