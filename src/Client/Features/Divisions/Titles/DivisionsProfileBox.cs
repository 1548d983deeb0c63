/*
 * Builds the card that shows a player's titles in one game. Build puts the game's picture and name
 * on top, then the title of now through Now and the best and previous ones through Earlier,
 * leaving out those that are null. The component on the card keeps the game, the pin button and
 * its hint, so that the profile popup can find the card again and colour its pin with
 * HandlePinButton. Earlier also serves that popup for the lines of its list of best titles.
 */
using Quorzel.Interface;

namespace Quorzel.Divisions;

/// <summary>A player's titles in one game: that of now, the best, and the one before.</summary>
sealed class DivisionsProfileBox : Component
{
    public const float Width = 700;

    const float EarlierSize = 104;

    /// <summary>At a table that lies on its side there is less room.</summary>
    public static float Height => IsLow ? 710 : 1044;

    /// <summary>
    /// Asked anew on each read, but a card keeps the sizes it was built with. Height, the plate,
    /// the icon and the direction of Now depend on it together, so a change to one size has to fit
    /// the height of 710 or 1044.
    /// </summary>
    static bool IsLow => OurSceneManager.InLandScapeScene();

    /// <summary>
    /// HandlePinButton compares this with the selected game, so it has to be the same key as in the
    /// player's titles. A selected game of null matches no card, and the pin keeps its plain
    /// surface.
    /// </summary>
    public required string gameModule { get; init; }
    public required GenericButton pinButton { get; init; }
    public required Hint tooltip { get; init; }

    /// <param name="pin">None on the profile of somebody else.</param>
    public static SceneObject Build(GameMdouleDivisionTitle titles, string game, Action? pin)
    {
        // Null for a game that is not among the known modules; the card then falls back to the
        // colour of the cloth and has no picture.
        var look = GameModuleAttribute.All.FirstOrDefault(module => module.Name == game);
        var hint = new Hint("PinHint", TooltipDir.TooltipBottom) { Term = "divisions.titles.pin_hint" };
        // Made even when there is nothing to pin, since the component requires a button and
        // HandlePinButton paints it. It is inactive then and gets no handler.
        var button = new IconButton("Pin", "pin") { Children = { hint }, Object = { ActiveSelf = pin is not null } };
        (button.Transform.AnchorMin, button.Transform.AnchorMax, button.Transform.Pivot, button.Transform.AnchoredPosition) = (
            new(1, 1),
            new(1, 1),
            new(1, 1),
            new(-20)
        );
        // Takes the button out of the column's layout, which would otherwise line it up below the
        // titles. The anchors above then hold it 20 in from the upper right corner.
        button.Components.Add(new LayoutElement { IgnoresLayout = true });
        if (pin is not null)
            button.Component.OnClick(() => pin());
        // The component goes on the card itself, where the popup looks it up with Get after Build
        // has returned the bare object.
        var card = new Column("Card", Theme.Space.BetweenTargets, Alignment.UpperCenter)
        {
            Padding = new(Theme.Space.BetweenBlocks),
            ExpandsWidth = true,
            Components =
            {
                Theme.Row.Image(Theme.Radius.Popup),
                new DivisionsProfileBox
                {
                    gameModule = game,
                    pinButton = button,
                    tooltip = hint,
                },
            },
            Children =
            {
                new SceneObject("Game")
                {
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = look?.Plate ?? Theme.Cloth,
                            Radius = Theme.Radius.Button,
                            TakesRays = false,
                        },
                        new LayoutElement { PreferredHeight = IsLow ? 88 : 180 },
                    },
                    Children = { Picture(look?.Picture) },
                },
                new SceneObject("Name") { Components = { Theme.Title2.Label(Theme.Ivory, GamesHelper.GetGameName(game, fix: true)) } },
            },
        };
        // A card may thus have from none to three titles, in the fixed order now, best, previous.
        if (titles.active_division is { } now)
            card.Children.Add(Now(now));
        if (titles.best_division is { } best)
            card.Children.Add(Earlier("Best", "divisions.titles.best", best));
        if (titles.previous_division is { } previous)
            card.Children.Add(Earlier("Previous", "divisions.titles.previous", previous));
        card.Children.Add(button);
        return card;
    }

    /// <summary>One line, as in the list of the best.</summary>
    public static SceneObject Earlier(string name, string? term, DivisionTitle title)
    {
        // With a term the second text says which title it is, such as the best. Without one it
        // names the game, which the list of best titles needs because its lines come from
        // different games.
        var row = new ListRow(name)
        {
            Start = Icon(title, EarlierSize),
            Surface = Theme.Panel,
            Height = ListRow.TwoLines,
            Texts =
            {
                new Words("Text", Theme.Title3.Label(Theme.Ivory, I18n.T(title.title ?? "")), atStart: true),
                new Words(
                    "Text",
                    Theme.Body2.Label(
                        Theme.Mist,
                        term is null ? GamesHelper.GetGameName(title.game_module ?? "", fix: true) : I18n.T(term)
                    ),
                    atStart: true
                ),
            },
        };
        // Missing points count as 0, and a title without an end date leaves the lower text empty.
        // The date is written in the short form of I18n.Numbers.
        row.End.Add(
            new Column("Numbers", alignment: Alignment.MiddleCenter)
            {
                Children =
                {
                    new Words("Text", Theme.Title3.Label(Theme.BrassLight, StringHelpers.NumberFormat(title.points ?? 0))),
                    new Words("Text", Theme.Caption2.Label(Theme.Mist, title.division_ends_at?.ToString("d", I18n.Numbers) ?? "")),
                },
            }
        );
        return row;
    }

    /// <param name="activeGameModule">The game whose title stands on the profile.</param>
    public void HandlePinButton(string? activeGameModule) =>
        pinButton.Surface = gameModule == activeGameModule ? Theme.Buttons.Play : Theme.Panel;

    static SceneObject Now(DivisionTitle title)
    {
        // Lying on its side, the card has a smaller icon with the texts beside it; upright, the
        // icon is 260 and the texts stand below.
        var icon = Icon(title, IsLow ? 150 : 260);
        var texts = new Column("Texts", 4, Alignment.MiddleCenter)
        {
            Children =
            {
                new Words("Text", Theme.Headline2.Label(Theme.BrassLight, I18n.T(title.title ?? ""))),
                new Words(
                    "Text",
                    Theme.Body2.Label(
                        Theme.Ivory,
                        I18n.T(
                            "divisions.standing",
                            new Dictionary<string, string>
                            {
                                ["RANK"] = Helper.GetDivisionRankAsString(title.rank),
                                ["POINTS"] = StringHelpers.NumberFormat(title.points ?? 0),
                            }
                        )
                    )
                ),
            },
        };
        return IsLow
            ? new Row("Now", Theme.Space.BetweenTargets, Alignment.MiddleCenter) { Children = { icon, texts } }
            : new Column("Now", 4, Alignment.MiddleCenter) { Children = { icon, texts } };
    }

    static SceneObject Icon(DivisionTitle title, float size)
    {
        // The image is handed to the artwork first and gets its sprite from the loader, so the row
        // can be laid out without waiting for the picture.
        var image = new Image { KeepsProportions = true, TakesRays = false };
        var icon = new Artwork("Icon", image, size);
        ImageLoader.LoadSpriteToTarget(title.icon, image);
        return icon;
    }

    /// <summary>
    /// Takes a sprite that is already at hand, unlike Icon, which loads one by address. Null leaves
    /// the image without a sprite.
    /// </summary>
    static SceneObject Picture(Sprite? game)
    {
        var picture = new SceneObject("Picture")
        {
            Components =
            {
                new Image
                {
                    Sprite = game,
                    KeepsProportions = true,
                    TakesRays = false,
                },
                new Upright(),
            },
        };
        picture.Transform.Fill(12);
        return picture;
    }
}
