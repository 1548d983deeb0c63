using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.SendTokensButton>(order: 40)]

namespace Quorzel;

/// <summary>Only for who has enough of them.</summary>
sealed class SendTokensButton : PlayerAction
{
    const string Form = "Friends/SendTokensPopUp";

    public override bool IsOffered =>
        !IsMe && SignedIn.Settings is { } settings && UserHelper.HasSufficientTokens(settings.user_min_tokens_to_transfer);

    public override string Icon => "coin";

    public override string Term => "profile.actions.send_tokens";

    public override void Press()
    {
        if (SignedIn.User is { check_fraud: true })
        {
            PopupsScheduler.Show(new BasePopup("send_tokens_fraud") { Message = "Your account cant send tokens" });
            return;
        }
        PopupsScheduler.Show(
            new BasePopup<SendTokensParameters>("send_tokens_landscape") { TemplatePath = Form, Parameters = { Recipient = Player } }
        );
        Logging.LogAction("profile_send_tokens", Player);
    }
}
