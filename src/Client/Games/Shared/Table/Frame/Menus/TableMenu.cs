using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The panel that the menu of a table slides in, from the side where reading begins: the player above, the way out below.</summary>
static class TableMenu
{
    const float Width = 720,
        PictureSize = 112,
        LowRow = 88,
        TouchRow = ListRow.OneLine;

    /// <summary>The panel goes on to the edges of a window that is broader or higher than the table.</summary>
    const float Beyond = 1200;

    const float Everywhere = 4000;

    /// <param name="close">Called by the button at its head.</param>
    public static SceneObject Build(TableLayout places, IEnumerable<TableButton> entries, Action close)
    {
        var (start, end) = (Beyond + Theme.Space.ScreenMargin, Theme.Space.ScreenMargin);
        var isAtRight = TableLayout.AfterReading < 0;
        var list = new SceneObject("MenuList")
        {
            ActiveSelf = false,
            Transform = { Pivot = new(isAtRight ? 0 : 1, 0.5f), Size = new(Width + Beyond, places.Screen.Y + 2 * Beyond) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    OutlineColor = Theme.Line,
                    OutlineWidth = Theme.Hairline,
                },
                new VerticalGroup
                {
                    Padding = new(
                        isAtRight ? end : start,
                        isAtRight ? start : end,
                        Beyond + Theme.Space.BetweenBlocks,
                        Beyond + Theme.Space.ScreenMargin
                    ),
                    ExpandsWidth = true,
                },
                new TableButtons(),
                // Above the header, where the title of the table stands.
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.SideBar,
                    SortingOrder = 1,
                },
                new RayTester(),
            },
            Children = { Veil(isAtRight), Head(close) },
        };
        var byWay = entries.ToLookup(entry => entry is LeaveGameButton);
        foreach (var entry in byWay[false])
            entry.StandOn(list, Row(entry, places.IsWide ? LowRow : TouchRow));
        list.Children.Add(new("Room") { Components = { new LayoutElement { FlexibleHeight = 1 } } });
        foreach (var leave in byWay[true])
            leave.StandOn(
                list,
                new GenericButton(leave.GetType().Name)
                {
                    Surface = Theme.Buttons.Red,
                    Icon = leave.Icon,
                    Term = leave.Term,
                }
            );
        list.Transform.AnchoredPosition = Place(places, isOpen: false);
        return list;
    }

    /// <summary>Where its inner edge stands.</summary>
    public static Vector2 Place(TableLayout places, bool isOpen) =>
        new(-TableLayout.AfterReading * (places.Screen.X / 2 - (isOpen ? Width : 0)), 0);

    /// <summary>The rest of the table, where a press closes the menu.</summary>
    static SceneObject Veil(bool isAtRight)
    {
        var edge = isAtRight ? 0 : 1;
        return new("Veil")
        {
            Transform =
            {
                AnchorMin = new(edge, 0.5f),
                AnchorMax = new(edge, 0.5f),
                Pivot = new(1 - edge, 0.5f),
                Size = new(Everywhere),
            },
            Components =
            {
                new Image { Color = SKColors.Black.WithAlpha(102) },
                new LayoutElement { IgnoresLayout = true },
            },
        };
    }

    static ListRow Row(TableButton entry, float height)
    {
        var row = new ListRow(entry.GetType().Name)
        {
            Height = height,
            Icon = entry.Icon,
            Term = entry.Term,
            Surface = new(SKColors.Transparent, Theme.Ivory),
        };
        row.End.Add(new Icon("arrow-right", Theme.Mist, Theme.IconSize.Small, "Arrow"));
        row.Children.Add(
            new("Line")
            {
                Transform =
                {
                    AnchorMin = new(0, 1),
                    AnchorMax = new(1, 1),
                    Pivot = new(0.5f, 1),
                    SizeDelta = new(0, Theme.Hairline),
                },
                Components =
                {
                    new Image { Color = Theme.Line, TakesRays = false },
                    new LayoutElement { IgnoresLayout = true },
                },
            }
        );
        return row;
    }

    static SceneObject Head(Action close)
    {
        var (picture, name, tokens) = (
            new PlayerPicture(PictureSize),
            new PlayerName(Theme.Title2, alignment: Alignment.MiddleLeft),
            Theme.Body2_Bold.Label(Theme.BrassLight)
        );
        return new Row("Head", Theme.Space.BetweenBlocks)
        {
            Padding = new(0, 0, 0, Theme.Space.BetweenBlocks),
            Components =
            {
                new OwnFace { Picture = picture, Login = name },
            },
            Children =
            {
                picture,
                new Column("Texts", 4)
                {
                    ExpandsWidth = true,
                    Width = 0,
                    Grows = true,
                    Children =
                    {
                        name,
                        new Row("Tokens", 8)
                        {
                            Components = { new TokensRenderer { text = tokens } },
                            Children = { new Icon("coin", Theme.BrassLight, Theme.IconSize.Small), new Words("Amount", tokens) },
                        },
                    },
                },
                new IconButton("Close", "close") { Clicked = { close } },
            },
        };
    }

    sealed class OwnFace : Component
    {
        public required PlayerPicture Picture { get; init; }
        public required PlayerName Login { get; init; }

        protected override void WhenEnabled() =>
            UniduxWrapper.Follow(
                this,
                _ => SignedIn.User,
                player =>
                {
                    if (player is null)
                        return;
                    Picture.Component.SetUser(player);
                    Login.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
                }
            );
    }
}
