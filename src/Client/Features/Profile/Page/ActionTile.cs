using Quorzel.Interface;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>One thing to do with a player: a sign above its word. The first one calls.</summary>
sealed class ActionTile : GenericButton
{
    const float TileHeight = 144,
        DotSize = 32;

    readonly LocalizedText word = new();
    readonly SceneObject news;

    public ActionTile(PlayerAction action)
        : base(action.GetType().Name, new VerticalGroup { Spacing = 6 })
    {
        Height = TileHeight;
        Type = Theme.ButtonS;
        IconSize = Theme.IconSize.Large;
        Room.PreferredWidth = 0;
        Room.FlexibleWidth = 1;
        var label = Object.Find("Label")!;
        label.ActiveSelf = true;
        label.Components.Add(word);
        Children.Add(
            news = new("News")
            {
                ActiveSelf = false,
                Transform =
                {
                    AnchorMin = new(0.92f, 0.92f),
                    AnchorMax = new(0.92f, 0.92f),
                    Size = new(DotSize),
                },
                Components =
                {
                    new RoundedImage
                    {
                        Color = Theme.Buttons.Red.Top,
                        Radius = Corners.Pill,
                        OutlineColor = Theme.Night,
                        OutlineWidth = 4,
                        TakesRays = false,
                    },
                    new LayoutElement { IgnoresLayout = true },
                },
            }
        );
        action.StandOn(this);
    }

    public void Show(PlayerAction action, bool isFirst)
    {
        Surface = isFirst ? Theme.Buttons.Green : Theme.Row;
        IconColor = isFirst ? Theme.Ivory : Theme.BrassLight;
        Icon = action.Icon;
        if (word.Term != action.Term)
            word.Term = action.Term;
        news.SetActive(action.HasNews);
    }
}
