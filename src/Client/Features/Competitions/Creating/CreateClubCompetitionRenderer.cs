using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.CreateClubCompetitionRenderer>("Competitions/CreateClubCompetitionPopUp")]

namespace Quorzel;

/// <summary>The same form for a club or a party, which chooses the game, too. A club may create several at once.</summary>
sealed class CreateClubCompetitionRenderer : CreateCompetitionRenderer, ITemplate
{
    const string Id = "create_comp_popup_new",
        Club = "club",
        Party = "party";

    string orderedFrom = "";

    protected override string NewOptionsSource => "club_competition";

    protected override string CreationConfirmationPopupTitle => "competitions.popups.create_competition";

    protected override bool ChoosesGame => true;

    static GroupUser? Member =>
        SignedIn.User is { } me ? ClubsHelper.GetGroupUser(UniduxWrapper.State.GetState<ClubsState>().currentGroup, me) : null;

    static bool KeepsChoices => SignedIn.Settings is { save_club_comps_creation_settings: true };

    public static new SceneObject Build()
    {
        var form = new CompetitionForm();
        return form.Sheet(new CreateClubCompetitionRenderer { form = form }, () => PopupsScheduler.Dismiss(Id));
    }

    public override void OnPopupLoaded(CreateCompetitionPopupParameters parameters) => orderedFrom = parameters.OrderedFrom;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        optionsState.optionsCompType = "group";
        optionsState.groupId =
            orderedFrom == Party
                ? UniduxWrapper.State.GetState<PartyState>().currentParty?.id
                : UniduxWrapper.State.GetState<ClubsState>().currentGroup?.id;
        var games = AllGamesList();
        CompetitionForm.Show(form.compTypesDropdown, true);
        form.compTypesDropdown.Component.Options = games.ConvertAll(game => I18n.T("games." + game));
        form.compTypesDropdown.Component.ValueChanged.AddListener(index => Choose(games[index]));
        CompetitionForm.Show(form.chatShare, true);
        form.chatShare.Component.AddListener(isOn => optionsState.send_to_chat = isOn);
        CompetitionForm.Show(form.voiceChatToggle, orderedFrom == Party);
        form.voiceChatToggle.Component.AddListener(isOn => optionsState.voiceChat = isOn);
        EnableCompsCountSelection();
        if (games.Count > 0)
            Choose(games[0]);
        if (KeepsChoices && orderedFrom == Club && Member?.competition_creation_options is { } earlier)
            SetDefaultValues(earlier, games);
    }

    protected override void createCompetition()
    {
        var body = optionsState.CompetitionOptions();
        if (optionsState.CompsCount > 1)
            CompetitionActions.CreateBulkCompetitions(body);
        else
            CompetitionActions.CreateCompetition(body);
        if (KeepsChoices)
            UpdateCompsCreationDefaultSettings();
    }

    static List<string> AllGamesList() =>
        UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.engine_competition_game_modules is { Count: > 0 } offered
            ? offered.FindAll(LocalConsts.localGames.Contains)
            : [.. LocalConsts.localGames];

    static void Choose(string game) => UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateGameModule(game));

    void EnableCompsCountSelection()
    {
        if (orderedFrom == Party || SignedIn.Settings is not { enable_count_selection_for_club_comps_creation: true })
            return;
        CompetitionForm.Show(form.compsCount, true);
        form.compsCount.Component.Max = Math.Max(
            1,
            UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.comps_bulk_create_max_count ?? 1
        );
        form.compsCount.Component.ValueChanged.AddListener(count =>
        {
            optionsState.CompsCount = count;
            calculatePrice();
        });
    }

    /// <summary>What the member has chosen last.</summary>
    void SetDefaultValues(CompetitionCreationOptions earlier, List<string> games)
    {
        form.compTypesDropdown.Component.Value = Math.Max(0, games.IndexOf(earlier.game_module ?? ""));
        var timeout = Array.IndexOf(OptionsState.PlayTimeoutOptions, earlier.play_timeout);
        if (SignedIn.Settings is not { new_competitions_game_speed: true })
            form.timer.Component.currentIndex = optionsState.timer = timeout < 0 ? 1 : timeout;
        form.autoAcceptToggle.Component.isOn = earlier.auto_start_and_accept;
        OnAutoAcceptToggleValueChanged(earlier.auto_start_and_accept);
        optionsState.chat = form.chatToggle.Component.isOn = earlier.allow_comp_chat == "on";
        optionsState.send_to_chat = form.chatShare.Component.isOn = earlier.send_to_chat;
        optionsState.shuffle = form.shuffleSeatsToggle.Component.isOn = earlier.auto_shuffle;
    }

    void UpdateCompsCreationDefaultSettings()
    {
        if (orderedFrom != Club || Member is not { } member)
            return;
        var kept = member.competition_creation_options ??= new();
        (kept.game_module, kept.play_timeout, kept.auto_start_and_accept) = (GameModule, optionsState.PlayTimeout, optionsState.autoAccept);
        (kept.allow_comp_chat, kept.send_to_chat, kept.auto_shuffle) = (
            optionsState.chat ? "on" : "off",
            optionsState.send_to_chat,
            optionsState.shuffle
        );
    }
}
