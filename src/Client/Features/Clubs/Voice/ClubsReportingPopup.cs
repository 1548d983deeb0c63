using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ClubsReportingPopup>("Clubs/ClubsReportingPopup")]

namespace Quorzel;

/// <summary>Reports somebody who has spoken in the club's voice room.</summary>
sealed class ClubsReportingPopup : GenericPopupRenderer, ITemplate
{
    const float TextHeight = 320;
    const int Shortest = 30,
        Longest = 300;

    public required TextField inputField { get; init; }
    public required DesignButton submitButton { get; init; }
    public required DropDown dropdown { get; init; }

    /// <summary>In the order of the names.</summary>
    List<long> ids = [];

    public static SceneObject Build()
    {
        var (area, names, submit) = (
            new TextArea("WhatHappened", TextHeight, Longest) { Term = "clubs.report.what_happened", IsFirst = true },
            new DropDownField("Speakers"),
            new DesignButton("Send") { Term = "Send" }
        );
        return new PopupPanel("ReportSpeaker", "flag")
        {
            Components =
            {
                new ClubsReportingPopup
                {
                    inputField = area.Component,
                    dropdown = names.Component,
                    submitButton = submit,
                },
            },
            Children = { PopupPanel.Header("clubs.report.title"), names, area, submit },
        };
    }

    public void SendReport()
    {
        if (inputField.Text == "")
            return;
        if (ids.Count > 0)
            ClubsActions.ReportVoicePlatform(ids, inputField.Text, dropdown.Value);
        PopupsScheduler.Dismiss("club_report_popup");
    }

    protected override void WhenEnabled()
    {
        Listen(inputField.ValueChanged, text => submitButton.Component.SetDisableState(text.Length <= Shortest || !text.Contains(' ')));
        Listen(submitButton.Clicked, SendReport);
        submitButton.Component.SetDisableState(true);
    }

    protected override void WhenStarted() => RenderDropdownOptions();

    void RenderDropdownOptions()
    {
        var speakers = (UniduxWrapper.State.GetState<ClubsState>().currentGroup?.voice_platform_speakers_history ?? []).FindAll(speaker =>
            speaker.user is not null && !SignedIn.Is(speaker.user)
        );
        ids = speakers.ConvertAll(speaker => speaker.user!.id);
        dropdown.Options = speakers.ConvertAll(speaker => RunTimeTextFixer.Fix(speaker.user!.login));
    }
}
