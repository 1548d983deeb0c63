using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.BanPopUp>("Competitions/BanPopUp")]

namespace Quorzel;

/// <summary>The organizer bans a player from competitions, and says why.</summary>
sealed class BanPopUp : Component, ITemplate
{
    const int banPeriod = 1;

    static readonly PerRun<(long Competition, long User)> banned = new(() => default);

    static readonly string[] reasons = ["cheating", "bad_complaint"];

    /// <summary>In which competition; set before the popup is shown, like the player.</summary>
    public static long comp_id
    {
        get => banned.Value.Competition;
        set => banned.Value = banned.Value with { Competition = value };
    }

    public static long user_id
    {
        get => banned.Value.User;
        set => banned.Value = banned.Value with { User = value };
    }

    public required QuorzelGenericRadioButton reason { get; init; }

    public static SceneObject Build()
    {
        var choice = new RadioButtons("Reason") { Terms = [.. reasons.Select(reason => "competitions.popups.ban.ban_reason." + reason)] };
        var popup = new BanPopUp { reason = choice.Component };
        return new PopupPanel("Ban", "blocked")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("competitions.popups.ban.title"),
                PopupPanel.Line("Message", "competitions.popups.ban.message", Theme.Body2, Theme.Mist),
                choice,
                new DesignButton("Submit")
                {
                    Term = "competitions.popups.ban.submit",
                    Style = ButtonStyle.Red,
                    Clicked = { popup.Submit },
                },
            },
        };
    }

    protected override void WhenCreated() => reason.OnValueChange();

    void Submit()
    {
        CompetitionActions.CreateOrganizerAction(comp_id, user_id, "ban", null, banPeriod, reasons[reason.currentIndex]);
        PopupsScheduler.Dismiss(PopupsScheduler.GetPopupAround(Object)?.ID ?? "");
    }
}
