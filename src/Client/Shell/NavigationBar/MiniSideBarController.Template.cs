using Quorzel.Interface;

[assembly: Template<Quorzel.MiniSideBarController>("Shell/SideMenu")]

namespace Quorzel;

public sealed partial class MiniSideBarController : ITemplate
{
    const float Width = 176;

    public static SceneObject Build()
    {
        var (close, notifications) = (new IconButton("Close", "close"), new IconButton("Notifications", "notifications"));
        var (radio, competitions) = (new IconButton("Radio", "radio") { Components = { new RadioIcon() } }, new IconButton("Competitions", "trophy"));
        var strip = new SceneObject("SideStrip")
        {
            ActiveSelf = false,
            Transform = { AnchorMin = new(0, 0.5f), AnchorMax = new(0, 0.5f), AnchoredPosition = new(HiddenAt, 0), Size = new(Width, 0) },
            Components =
            {
                Theme.Popup.Image(Theme.Radius.Panel),
                new VerticalGroup { Padding = new(Theme.Space.Inside), Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleCenter },
                new ContentFitter { Height = Fit.Preferred },
            },
            Children = { close, notifications, radio, competitions },
        };
        var menu = StartScene.Filling("SideMenu");
        menu.Components.Add(new RTL());
        menu.Components.Add(new MiniSideBarController
        {
            closeButton = close.Component,
            notifButton = notifications.Component,
            radioButton = radio.Component,
            compButton = competitions.Component,
            rectTransform = strip.Transform,
        });
        menu.Children.Add(strip);
        return menu;
    }
}
