using Quorzel.Interface;

[assembly: Quorzel.Entry<Quorzel.SocialGiftingButton>(order: 5)]

namespace Quorzel;

/// <summary>Beside the line in which one writes to a club, a party or a competition. Newcomers are told what it is for.</summary>
sealed class SocialGiftingButton : ChatInputButton
{
    const double HintStays = 6;

    Hint? hint;

    public override string Icon => "gifts";

    public override bool IsOffered =>
        GiftsHelper.AddGiftsBtnToClubChat() || GiftsHelper.AddGiftsBtnToPartyChat() || GiftsHelper.AddGiftsBtnToCompChat();

    static string Context =>
        ChatHelper.GetCurrentChannelType() switch
        {
            ChatHelper.PARTY_CHAT => GiftsHelper.PartyContext,
            ChatHelper.COMP_CHAT => GiftsHelper.CompetitionContext,
            _ => GiftsHelper.ClubContext,
        };

    public override void Press()
    {
        hint?.Component.Disable();
        GiftsLBHelper.OpenSendGiftsPopUp(Context);
    }

    public override void Change()
    {
        var seen = Context switch
        {
            GiftsHelper.ClubContext => StorageHelper.SocialGiftingClubsToolTip,
            GiftsHelper.CompetitionContext => StorageHelper.SocialGiftingCompetitionToolTip,
            _ => null,
        };
        if (seen is null || !StorageHelper.ES3_Load(seen, true))
            return;
        StorageHelper.ES3_Save(seen, false);
        if (hint is null)
            Face!.Children.Add(hint = new Hint("Tooltip", TooltipDir.TooltipTop) { Term = "social_gifting.chat_tooltip" });
        // The buttons beside it find their places first.
        CallLater(() => hint.Component.Render(noBackground: true), 0.1);
        // It lies over the latest message.
        hint.Component.DisableAfter(HintStays);
    }
}
