using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Parties.Scripts.Actions;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Parties.Scripts.Views.CreatePartyCompByPreset>("CreatePartyCompByPreset")]
[assembly: Template<Quorzel.Parties.Scripts.Views.CreatePartyFreeCompTimer>("CreatePartyFreeCompTimer")]

namespace Quorzel.Parties.Scripts.Views;

sealed class CreatePartyCompByPresetPopupParameters
{
    public Competition? Model { get; set; }
    public int FreeCompsCurrentCount { get; set; }
    public int PaidCompsCount { get; set; }
}

/// <summary>The last word on a competition that is ready to begin.</summary>
sealed class CreatePartyCompByPreset : PopupRenderer<CreatePartyCompByPresetPopupParameters>, ITemplate
{
    public const string Id = "create_party_comp_by_preset";

    public required QuorzelGenericToggle voiceChatToggle { get; init; }
    public required DesignButton createButton { get; init; }
    public required DesignButton cancelButton { get; init; }
    public required SceneObject groupXPsMessageDisclaimer { get; init; }
    public required Label freeCompsCount { get; init; }

    Competition _competition = new();
    int _freeCompsCurrentCount,
        _paidCompsCount;
    bool _voiceChatEnabled;

    public static SceneObject Build()
    {
        var (voice, count) = (new SettingSwitch("Voice"), Theme.Body1.Label(Theme.BrassLight));
        var popup = new CreatePartyCompByPreset
        {
            voiceChatToggle = voice.Component,
            createButton = new("Create") { Term = "parties.begin" },
            cancelButton = new("Cancel") { Term = "cancel", Style = ButtonStyle.Outline },
            groupXPsMessageDisclaimer = PopupPanel.Line("NoClubPoints", "parties.no_club_points", Theme.Body2, Theme.Mist),
            freeCompsCount = count,
        };
        return new PopupPanel("PartyCompetition", "trophy")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("parties.begin_competition"),
                new SceneObject("Count") { Components = { count } },
                new ListRow("VoiceRow") { Term = "create_game.voice_chat", End = { voice } },
                popup.groupXPsMessageDisclaimer,
                PopupPanel.Buttons(popup.createButton, popup.cancelButton),
            },
        };
    }

    public override void OnPopupLoaded(CreatePartyCompByPresetPopupParameters parameters) =>
        (_competition, _freeCompsCurrentCount, _paidCompsCount) = (
            parameters.Model!,
            parameters.FreeCompsCurrentCount,
            parameters.PaidCompsCount
        );

    protected override void WhenStarted()
    {
        createButton.Clicked.AddListener(CreateCompetition);
        cancelButton.Clicked.AddListener(Close);
        voiceChatToggle.AddListener(isOn => _voiceChatEnabled = isOn);
        groupXPsMessageDisclaimer.SetActive(_competition.no_group_xps && SignedIn.User?.group is not null);
        var (isPaid, most) = (
            _competition.party_paid_feature_competition == true,
            UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.parties_max_free_comps ?? 0
        );
        freeCompsCount.Object.SetActive(isPaid || _competition.entry_fee == 0);
        freeCompsCount.Text = isPaid
            ? I18n.T("parties.available_paid_competitions", "COUNT", Text(_paidCompsCount))
            : I18n.T(
                "parties.available_free_competitions",
                new Dictionary<string, string> { ["COUNT"] = Text(most - _freeCompsCurrentCount), ["MAX"] = Text(most) }
            );
    }

    void CreateCompetition()
    {
        if (UniduxWrapper.State.GetState<PartyState>().currentParty is { } party)
            PartyActions.CreateCompetitionByPreset(_competition.id, party.id, _voiceChatEnabled, OnCompetitionCreated);
    }

    void OnCompetitionCreated(Competition comp)
    {
        Close();
        Routes.OpenThen("InCompetition", () =>
        {
            CompetitionActions.GoToCompetition(comp);
            PopupsScheduler.Show(
                new BasePopup("party_comp_created_success")
                {
                    Header = I18n.T("success"),
                    Message = I18n.T("competitions_msgs.competition_created"),
                }
            );
        });
    }

    static void Close() => PopupsScheduler.Dismiss(Id);

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}

sealed class CreatePartyFreeCompTimerPopupParameters
{
    public int RemainingSeconds { get; set; }
}

/// <summary>Says when the next free competition can begin.</summary>
sealed class CreatePartyFreeCompTimer : PopupRenderer<CreatePartyFreeCompTimerPopupParameters>, ITemplate
{
    public required TimeCounter timerText { get; init; }

    public static SceneObject Build()
    {
        var timer = new TimeCounter();
        return new PopupPanel("NextFreeCompetition", "timer")
        {
            Components = { new CreatePartyFreeCompTimer { timerText = timer } },
            Children =
            {
                PopupPanel.Header("parties.next_free_competition"),
                new SceneObject("Time") { Components = { Theme.Display3.Label(Theme.BrassLight), timer } },
            },
        };
    }

    public override void OnPopupLoaded(CreatePartyFreeCompTimerPopupParameters parameters) =>
        timerText.SetUntil(parameters.RemainingSeconds);
}
