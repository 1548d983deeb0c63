using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.BlockOption>(order: 10)]
[assembly: Quorzel.Entry<Quorzel.UnblockOption>(order: 20)]
[assembly: Quorzel.Entry<Quorzel.ReportOption>(order: 30)]

namespace Quorzel;

sealed class BlockOption : RelationAction
{
    public override bool IsInMenu => true;

    public override bool IsOffered => !IsMe && Relation != CoplayersHelper.BLOCKED;

    public override string Icon => "blocked";

    public override string Term => "profile.actions.block";

    public override void Press()
    {
        Logging.LogBlockUserClick();
        Confirmation.AskIfSure("block_user", I18n.T("profile.actions.block.block_message", "USER", Login), () =>
        {
            CoplayersHelper.BlockCoplayer(Player.id);
            Logging.LogAction("profile_block_user", Player);
        });
    }
}

sealed class UnblockOption : UnblockButton
{
    public override bool IsInMenu => true;
}

sealed class ReportOption : PlayerAction
{
    const string Form = "Report/NewReportingPopup";

    public override bool IsInMenu => true;

    public override bool IsOffered => !IsMe;

    public override string Icon => "flag";

    public override string Term => "profile.actions.report";

    public override void Press()
    {
        Logging.LogReportUserClick();
        PopupsScheduler.Show(
            new BasePopup<User>("report_user")
            {
                Header = I18n.T("profile.actions.report.title"),
                TemplatePath = Form,
                Parameters = Player,
            }
        );
        Logging.LogAction("profile_report_user", Player);
    }
}
