/*
 * Shows a server announcement as a popup whose pictures, timer and buttons start hidden and appear
 * only when the announcement supplies them. Build lays out the panel and hands the same labels,
 * images and buttons to the renderer, so that OnPopupLoaded can fill them in later. Loading sets
 * up pictures, timer and buttons first and writes the texts last; both buttons get their action
 * through Offer, which OfferLink wraps for links. The open, click and dismissed events share
 * loggingData, which gathers the links opened in between.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.DynamicAnnouncementPopup>(Quorzel.DynamicAnnouncementPopup.Path)]

namespace Quorzel;

public sealed class DynamicAnnouncementPopupParameters
{
    /// <summary>
    /// The name matches the "Announcement" key under which the enqueuing code and KeptAnnouncement
    /// store the model, so rename them together.
    /// </summary>
    public ImageAnnouncement Announcement { get; set; } = new();
}

/// <summary>Pictures, a title, a text and two buttons, as far as the server has filled them in.</summary>
sealed class DynamicAnnouncementPopup : PopupRenderer<DynamicAnnouncementPopupParameters>, ITemplate
{
    /// <summary>
    /// Both buttons dismiss the popup by this ID, and KeptAnnouncement compares against the same
    /// text written out, so a change here has to be made there too.
    /// </summary>
    public const string ID = "image_announcement_popup",
        Path = "DynamicImageAnnouncementPopup";

    const float PictureHeight = 560,
        TitleRoom = 38;
    const double FadeIn = 0.5;

    readonly JObject loggingData = [];

    public required Image titleImage { get; init; }
    public required Image background { get; init; }
    public required DesignButton firstButton { get; init; }
    public required DesignButton secondButton { get; init; }
    public required Label titleText { get; init; }
    public required Label bodyText { get; init; }
    public required LayoutElement textContainer { get; init; }
    public required TimeChip Timer { get; init; }

    public static SceneObject Build()
    {
        var (title, body) = (Theme.Headline1.Label(Theme.BrassLight), Theme.Body1.Label(Theme.Ivory));
        // This is the lower bound for the body's size; Write sets the upper one by the length of
        // the text.
        body.SmallestSize = 28;
        var picture = new RoundedImage
        {
            Radius = Theme.Radius.Panel,
            KeepsProportions = true,
            TakesRays = false,
        };
        var behind = new RoundedImage { Radius = Theme.Radius.Panel, TakesRays = false };
        var room = new LayoutElement();
        var (first, second, timer) = (
            new DesignButton("First"),
            new DesignButton("Second") { Style = ButtonStyle.Outline },
            new TimeChip("Timer")
        );
        var text = new SceneObject("Body")
        {
            Components =
            {
                body,
                new LayoutElement { FlexibleHeight = 1 },
            },
        };
        var behindTexts = new SceneObject("Background")
        {
            ActiveSelf = false,
            Components =
            {
                behind,
                new LayoutElement { IgnoresLayout = true },
            },
        };
        // The background ignores the layout, so it takes no room in the column and is stretched
        // over it instead.
        behindTexts.Transform.Fill();
        foreach (var part in new SceneObject[] { first, second, timer })
            part.ActiveSelf = false;
        return new PopupPanel("DynamicImageAnnouncementPopup", icon: null)
        {
            Components =
            {
                new DynamicAnnouncementPopup
                {
                    titleImage = picture,
                    background = behind,
                    firstButton = first,
                    secondButton = second,
                    titleText = title,
                    bodyText = body,
                    textContainer = room,
                    Timer = timer,
                },
            },
            Children =
            {
                new SceneObject("Picture")
                {
                    // While hidden it takes no room, so an announcement without image_link does
                    // not keep an empty block of 560.
                    ActiveSelf = false,
                    Components =
                    {
                        picture,
                        new LayoutElement { PreferredHeight = PictureHeight },
                    },
                },
                new Column("Texts", Theme.Space.Step, Alignment.MiddleCenter)
                {
                    Padding = new(Theme.Space.Inside),
                    ExpandsWidth = true,
                    Components = { Theme.Row.Image(Theme.Radius.Panel), room },
                    Children =
                    {
                        behindTexts,
                        new SceneObject("Title") { Components = { title } },
                        text,
                    },
                },
                timer,
                PopupPanel.Buttons(first, second),
            },
        };
    }

    public override void OnPopupLoaded(DynamicAnnouncementPopupParameters parameters)
    {
        var announcement = parameters.Announcement;
        loggingData["id"] = announcement.id;
        Load(announcement.image_link, titleImage);
        Load(announcement.background_link, background);
        // With less than 1 left the chip stays hidden, as Build made it.
        if (AnnouncementTexts.TimeLeft(announcement.ends_at) is var left and >= 1)
        {
            Timer.Object.SetActive(true);
            Timer.Component.SetUntil(left);
        }
        // A competition takes precedence over main_url: the first button then joins it, and the
        // link is not used. The button appears even if main_url is empty.
        if (announcement.competition is { } competition)
        {
            Offer(firstButton, announcement.button1_text, () =>
            {
                PopupsScheduler.DismissInQueue(ID);
                CompetitionActions.JoinCompetition(competition, "dynamic_image_announcement");
            });
        }
        else
        {
            OfferLink(firstButton, announcement.button1_text, announcement.main_url, "DeepLink1");
        }
        OfferLink(secondButton, announcement.button2_text, announcement.second_url, "DeepLink2");
        Write(
            AnnouncementTexts.ApplyTemplatingOnText(announcement.title_text),
            AnnouncementTexts.ApplyTemplatingOnText(announcement.body_text)
        );
        QuorzelHandlers.VarduneLog("image_announcement_open", new(loggingData));
    }

    /// <summary>
    /// Carries whatever loggingData holds by then: the id, and DeepLink1 or DeepLink2 if those
    /// links were opened.
    /// </summary>
    protected override void WhenDisabled() => QuorzelHandlers.VarduneLog("image_announcement_dismissed", new(loggingData));

    /// <summary>Fewer words are written larger.</summary>
    static (float Height, float Size) LayOut(int length) =>
        length switch
        {
            <= 10 => (400, 150),
            <= 40 => (485, 85),
            <= 84 => (540, 62),
            _ => (540, 44),
        };

    /// <summary>
    /// Sizes follow the body's length after templating. A body of 60 characters falls under the
    /// limit of 84, which gives a height of 540 and a size of 62; with a title the container
    /// becomes 540 + 38 = 578 high, without one it stays at 540.
    /// </summary>
    void Write(string title, string body)
    {
        var (height, size) = LayOut(body.Length);
        textContainer.PreferredHeight = height + (title == "" ? 0 : TitleRoom);
        (bodyText.FontSize, bodyText.LargestSize) = (size, size);
        titleText.Object.SetActive(title != "");
        // Comes after the height, the font size and the title's visibility are set, so that the
        // rebuild takes all three into account before the texts go in.
        Layouts.Rebuild(Transform);
        RunTimeTextFixer.Fix(titleText, title);
        RunTimeTextFixer.Fix(bodyText, body);
    }

    /// <summary>
    /// Without a link the button stays hidden, even if it has a text. The key names the field of
    /// loggingData under which the opened address is logged.
    /// </summary>
    void OfferLink(DesignButton button, string? text, string? link, string key)
    {
        if (string.IsNullOrEmpty(link))
            return;
        // Worked out once while loading, so each tap opens and logs the same address.
        var url = AnnouncementTexts.ApplyUrlParams(link);
        Offer(button, text, () =>
        {
            var isOurs = AnnouncementTexts.Open(url);
            loggingData[key] = url;
            QuorzelHandlers.VarduneLog("image_announcement_click", new(loggingData));
            // Only a link that Open reports as ours closes the popup; after any other one it
            // stays, and the player can still use the second button.
            if (isOurs)
                PopupsScheduler.DismissInQueue(ID);
        });
    }

    /// <summary>
    /// Shows the button whatever its text is, so callers decide beforehand whether there is
    /// anything to offer.
    /// </summary>
    static void Offer(DesignButton button, string? text, Action action)
    {
        button.Object.SetActive(true);
        button.Component.SetText(RunTimeTextFixer.Fix(AnnouncementTexts.ApplyTemplatingOnText(text)));
        button.Component.SetOnClick(new(action));
    }

    static void Load(string? url, Image image)
    {
        if (string.IsNullOrEmpty(url))
            return;
        // The object is active before the sprite arrives, so the picture's height is reserved at
        // once and the panel does not jump later. Until then the image is transparent, and the
        // fade to white brings out the sprite in its own colours.
        image.Object.SetActive(true);
        image.Color = SkiaSharp.SKColors.Transparent;
        ImageLoader.LoadSprite(url, sprite =>
        {
            image.Sprite = sprite;
            image.ColorTo(SkiaSharp.SKColors.White, FadeIn);
        });
    }
}
