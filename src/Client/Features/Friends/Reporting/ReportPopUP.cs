using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ReportPopUP>("Report/NewReportingPopup")]

namespace Quorzel;

/// <summary>Reports a player. Whoever plays at a public table may have reasons that concern the game.</summary>
sealed class ReportPopUP : PopupRenderer<User>, ITemplate
{
    const string Id = "report_user",
        Terms = "profile.actions.report.";

    static readonly (string Term, string Category)[] reasons =
    [
        ("bad_user", "bad_user"),
        ("abusive_name", "login_report"),
        ("abusive_avatar", "avatar_report"),
        ("abusive_bio", "bio_report"),
        ("bad_player", "bad_player"),
        ("abusive_voice_chat", "voice_chat_abuse"),
    ];

    public required DropDown dropdown { get; init; }
    public required DesignButton reportButton { get; init; }

    User user = null!;

    static int Offered =>
        GameStore.isPrivateGame() || !GameStore.IAmPlaying() ? 4
        : GameStore.IsVoiceGame() ? 6
        : 5;

    public static SceneObject Build()
    {
        var (reason, report) = (new DropDownField("Reasons"), new DesignButton("Report") { Term = "profile.actions.report" });
        return new PopupPanel("ReportPlayer", "flag")
        {
            Components =
            {
                new ReportPopUP { dropdown = reason.Component, reportButton = report },
            },
            Children =
            {
                PopupPanel.Header("profile.actions.report.title"),
                PopupPanel.Line("Why", "profile.actions.report.why", Theme.Body1, Theme.Ivory),
                reason,
                PopupPanel.Buttons(
                    report,
                    new DesignButton("Cancel")
                    {
                        Term = "cancel",
                        Style = ButtonStyle.Outline,
                        Clicked = { Close },
                    }
                ),
            },
        };
    }

    public static string GetReportType(int position) => reasons[Math.Clamp(position, 0, reasons.Length - 1)].Category;

    public override void OnPopupLoaded(User player) => user = player;

    public void DoReportUser(string category)
    {
        var info = new JObject();
        if (GameStore.IAmPlaying())
            (info["game_id"], info["game_module"]) = (GameStore.GameID, GameStore.GetGameModuleName());
        Close();
        QuorzelHandlers.HTTPRequestHandler(
            "support/player/report",
            "POST",
            new JObject
            {
                ["report_category"] = category,
                ["offender_id"] = user.id,
                ["report_info"] = info,
            },
            (_, response) =>
            {
                if (response is { IsSuccess: true })
                    PopupsScheduler.Show(new BasePopup("report_done") { Message = I18n.T("profile.actions.report.report_done") });
                else
                    CommonPopupsHelper.ShowSomethingWentWrongPopup();
            }
        );
    }

    protected override void WhenStarted()
    {
        dropdown.Options = [.. reasons.Take(Offered).Select(reason => I18n.T(Terms + reason.Term))];
        reportButton.Clicked.AddListener(() => DoReportUser(GetReportType(dropdown.Value)));
    }

    static void Close() => PopupsScheduler.Dismiss(Id);
}
