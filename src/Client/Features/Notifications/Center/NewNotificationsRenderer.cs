using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A notification: who or what it is about, the message and its age. A press leads there.</summary>
sealed class NewNotificationsRenderer : Component, IRow<Notification>
{
    const float PictureSize = 108,
        DotSize = 20,
        TextWidth = 790;
    const int MostLines = 3;

    public required PlayerPicture Avatar { get; init; }
    public required Icon Image { get; init; }
    public required SceneObject Star { get; init; }
    public required HarfBuzzText Text { get; init; }
    public required Label Date { get; init; }
    public required SceneObject Unseen { get; init; }
    public required Button ListItem { get; set; }

    public static SceneObject Build()
    {
        var icon = new Icon("notifications", Theme.BrassLight);
        var frame = new ListRow("Notification");
        var row = new NewNotificationsRenderer
        {
            Avatar = new(PictureSize),
            Image = icon,
            Star = new Artwork("Marks/popup-star", PictureSize, name: "Star") { Children = { icon } },
            Text = new()
            {
                FontSize = Theme.Body2.Size,
                MaxWidth = TextWidth,
                MaxLines = MostLines,
                TakesRays = false,
            },
            Date = Theme.Caption1.Label(Theme.Mist),
            Unseen = new("Unseen")
            {
                Transform =
                {
                    AnchorMin = new(0, 1),
                    AnchorMax = new(0, 1),
                    AnchoredPosition = new(DotSize, -DotSize),
                    Size = new(DotSize),
                },
                Components =
                {
                    new RoundedImage
                    {
                        Color = Theme.Mint,
                        Radius = Corners.Pill,
                        TakesRays = false,
                    },
                    new LayoutElement { IgnoresLayout = true },
                },
            },
            ListItem = frame.Button,
        };
        row.Date.Wraps = false;
        frame.Height = ListRow.TwoLines;
        // Or more, as the message wants.
        frame.Object.Get<LayoutElement>()!.PreferredHeight = -1;
        frame.Components.Add(row);
        frame.Components.Add(new ContentFitter { Height = Fit.Preferred });
        frame.Object.Get<HorizontalGroup>()!.Padding = new(Theme.Space.BetweenBlocks, Theme.Space.BetweenTargets);
        frame.Texts.Add(new SceneObject("Text") { Components = { row.Text, new Upright() } });
        frame.Texts.Add(new Words("Date", row.Date, atStart: true));
        frame.Start = row.Star;
        frame.Start = row.Avatar;
        frame.Children.Add(row.Unseen);
        return frame;
    }

    public void Show(Notification notification)
    {
        Text.Text = notification.data?.trans is { } message ? I18n.GetTranslationByLocale(message) : "";
        Text.BeginsAtRight = I18n.IsCurrentLangRTL();
        Text.Alignment = Text.IsRightToLeft ? TextAlignment.TopRight : TextAlignment.TopLeft;
        Date.Text = TimeAgo.TimeAgoFrom(notification.created_at);
        ShowPicture(notification);
        Unseen.SetActive(!notification.seen);
        (Text.IsBold, Text.Color, Date.Color) = notification.seen ? (false, Theme.Mist, Theme.Mist) : (true, Theme.Ivory, Theme.BrassLight);
        Object.Get<ButtonFace>()!.Surface = notification.seen ? Theme.Panel : Theme.Row;
        EventsManager.Throttle(ListItem, () => NotificationsHelper.Follow(notification), 500);
        Object.GetInParents<NotificationScrollableContainer>()?.SeenCheck(notification);
    }

    void ShowPicture(Notification notification)
    {
        var icon = notification.IconName();
        Avatar.Object.SetActive(icon == "avatar");
        Star.SetActive(icon != "avatar");
        if (icon == "avatar")
            Avatar.Component.SetAvatar(notification.data!.avatar!, true);
        else
            Image.Image.Sprite = Icon.Load(icon == "cup" ? "trophy" : "notifications");
    }
}
