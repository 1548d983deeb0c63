using Quorzel.Interface;

[assembly: Template<Quorzel.SocialGifting.GiftDetails>("SocialGifting/SocialGiftingGiftDetails")]

namespace Quorzel.SocialGifting;

sealed partial class GiftDetails : ITemplate
{
    const float ListHeight = 460;

    public static SceneObject Build()
    {
        var rows = new ItemList<GiftOfPlayer, GifterDetailsItemNew>();
        var list = new ListView("Gifters", rows) { Empty = new NothingHere("gifts", "social_gifting.no_gifters") };
        var room = list.Object.Get<LayoutElement>()!;
        room.Height = ListHeight;
        var counts = GiftItemDetails.Build();
        var send = new GenericButton("SendGift")
        {
            Surface = Theme.Buttons.Green,
            Icon = "gifts",
            Text = " ",
        };
        var toggle = new SettingSwitch("OnWall");
        var toggleRow = new ListRow("OnWall") { Term = "social_gifting.show_on_wall", End = { toggle } };
        toggleRow.Button.Enabled = false;
        var (forOwner, forVisitor) = (
            PrivacyNotice.Build("social_gifting.privacy.owner_notice", isLink: true),
            PrivacyNotice.Build("social_gifting.privacy.visitor_notice")
        );
        return new Column("GiftDetails", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                new GiftDetails
                {
                    Counts = counts.Get<GiftItemDetails>()!,
                    Rows = rows,
                    List = list,
                    sendGiftButton = send,
                    ownerPrivacyNotice = forOwner,
                    visitorPrivacyNotice = forVisitor,
                    giftToggleSection = toggleRow,
                    hideGiftToggle = toggle,
                },
            },
            Children =
            {
                counts,
                toggleRow,
                new Words("From", Theme.Title2, Theme.BrassLight, atStart: true, wraps: true) { Term = "social_gifting.recent_gifters" },
                forOwner,
                forVisitor,
                list,
                send,
            },
        };
    }
}
