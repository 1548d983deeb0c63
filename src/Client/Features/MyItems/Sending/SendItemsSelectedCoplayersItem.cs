using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.MyItems;

/// <summary>Somebody who gets something, and how much. It is one piece at least.</summary>
sealed class SendItemsSelectedCoplayersItem : KitObject
{
    const float PictureSize = 120;

    readonly Stepper amount = new("Amount") { Min = 1, Value = 1 };

    public SendItemsSelectedCoplayersItem(Coplayer player, Action changed, Action removed)
        : base("Receiver")
    {
        var (picture, name) = (new PlayerPicture(PictureSize), new PlayerName(Theme.Title3));
        picture.Component.SetUser(player);
        picture.Pressed = static () => { };
        name.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
        amount.Component.ValueChanged.Add(_ => changed());
        Components.Add(Theme.Row.Image(Theme.Radius.Button));
        Components.Add(
            new HorizontalGroup
            {
                Padding = new(Theme.Space.Inside, Theme.Space.BetweenTargets),
                Spacing = Theme.Space.BetweenBlocks,
                Alignment = Alignment.MiddleCenter,
            }
        );
        Components.Add(new ReadingOrder());
        Children.Add(picture);
        Children.Add(
            new Column("Column", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
            {
                ExpandsWidth = true,
                Components =
                {
                    new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
                },
                Children = { name, amount },
            }
        );
        Children.Add(new IconButton("Remove", "close") { Clicked = { removed } });
    }

    public int Amount => amount.Component.Value;

    public int Most
    {
        set => amount.Max = value;
    }
}
