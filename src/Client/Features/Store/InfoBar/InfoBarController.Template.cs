/*
 * Builds the info bar in two variants, one plain and one with the player's picture, under a single
 * full-screen object. Bar makes each variant from a tokens pill and a membership pill and hands
 * their buttons to the panel component that opens the store. Both variants start inactive, and
 * WhenResized keeps them at the right distance from the top.
 */
using Quorzel.Home;
using Quorzel.Interface;
using Quorzel.Zorva;

[assembly: Template<Quorzel.InfoBarController>("Shell/InfoBar")]

namespace Quorzel;

public sealed partial class InfoBarController : ITemplate
{
    const float Height = 96;

    /// <summary>
    /// Worked out at each reading, so it must be applied again after a resize.
    /// </summary>
    static float FromTop => UprightCanvas.Between(168, 184);

    public static SceneObject Build()
    {
        var bar = new InfoBarController
        {
            infoBarObject = Bar("Bar", picture: null),
            infoBarWithAvatar = Bar("BarWithAvatar", new PlayerPicture(Height)),
        };
        // As high as the screen, to hear when that changes.
        var place = new SceneObject("InfoBar") { Components = { bar, new RTL() }, Children = { bar.infoBarObject, bar.infoBarWithAvatar } };
        place.Transform.Fill();
        return place;
    }

    /// <summary>
    /// Moves both bars, the inactive one too, so that either is in place when it is activated.
    /// </summary>
    protected override void WhenResized()
    {
        foreach (var bar in Object.Children)
            bar.Transform.AnchoredPosition = new(0, -FromTop);
    }

    static SceneObject Bar(string name, PlayerPicture? picture)
    {
        var tokens = Theme.Title2.Label(Theme.Ivory);
        var amount = new SceneObject("Amount") { Components = { tokens } };
        var tokensBar = new StorePill("Tokens", "coin", amount);
        // Added only now because it needs the pill's icon as the target of the flight, while the
        // pill itself needed the amount object first.
        amount.Components.Add(new BoughtTokensRenderer { text = tokens, tokenIcon = tokensBar.Picture });
        // The label, the LocalizedText and the ZorvaRenderer must share one object, as the
        // renderer looks for the text on its own object.
        var zorvaBar = new StorePill(
            "Zorva",
            "crown",
            new("Days")
            {
                Components =
                {
                    Theme.Title2.Label(Theme.Ivory),
                    new LocalizedText { Term = "home.membership_days" },
                    new ZorvaRenderer(),
                },
            }
        );
        var row = new SceneObject("Row") { Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenBlocks } } };
        row.Components.Add(
            picture is null
                ? new InfoBarPanel { tokensBar = tokensBar.Button, zorvaBar = zorvaBar.Button }
                : new InfoBarWithAvatar
                {
                    tokensBar = tokensBar.Button,
                    zorvaBar = zorvaBar.Button,
                    avatar = picture.Component,
                }
        );
        // Added before the pills so that the picture comes first in the row.
        if (picture is not null)
            row.Children.Add(picture);
        row.Children.Add(tokensBar);
        row.Children.Add(zorvaBar);
        var bar = ScreenColumn.Around(row);
        (bar.Transform.AnchorMin, bar.Transform.Pivot) = (new(0, 1), new(0.5f, 1));
        (bar.Transform.AnchoredPosition, bar.Transform.SizeDelta) = (new(0, -FromTop), new(0, Height));
        bar.Name = name;
        bar.ActiveSelf = false;
        return bar;
    }
}
