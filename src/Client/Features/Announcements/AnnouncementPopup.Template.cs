using Quorzel.Interface;

[assembly: Template<Quorzel.AnnouncementPopup>("ImageAnnouncementPopup")]

namespace Quorzel;

public sealed partial class AnnouncementPopup : ITemplate
{
    const float HighestPicture = 1400,
        PictureHeight = 880,
        Frame = 16;

    public static SceneObject Build()
    {
        var picture = new RoundedImage
        {
            Color = Theme.Reef,
            Radius = Theme.Radius.Panel,
            KeepsProportions = true,
        };
        var name = Theme.Title1.Label(Theme.BrassLight);
        var button = new QuorzelGenericButton { btn = new Button { Tints = Tints.None } };
        var share = new GenericButton("Share")
        {
            Surface = Theme.Buttons.Green,
            Icon = "share",
            Term = "share",
            Object = { ActiveSelf = false },
        };
        var panel = new PopupPanel("ImageAnnouncementPopup", icon: null)
        {
            Components =
            {
                new AnnouncementPopup
                {
                    ImageTab = picture,
                    button = button,
                    shareBtn = share.Component,
                    username = name,
                },
            },
            Children =
            {
                new SceneObject("Picture")
                {
                    Components =
                    {
                        picture,
                        new LayoutElement { PreferredHeight = PictureHeight },
                        button.btn,
                        button,
                    },
                },
                new SceneObject("Name") { Components = { name } },
                share,
            },
        };
        panel.Group.Padding = new(Frame);
        panel.Corner.SetAsLastSibling();
        return panel;
    }
}
