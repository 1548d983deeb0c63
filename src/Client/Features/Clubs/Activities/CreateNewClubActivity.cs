using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.CreateNewClubActivity>("Clubs/CreateNewClubActivity")]

namespace Quorzel;

/// <summary>Opens a table for the open club, with or without voices, or holds a competition in it.</summary>
sealed class CreateNewClubActivity : GenericPopupRenderer, ITemplate
{
    public const string Id = "create_new_activity";

    public required ListRow normalGame { get; init; }
    public required ListRow voiceGame { get; init; }
    public required ListRow competition { get; init; }

    public static SceneObject Build()
    {
        var popup = new CreateNewClubActivity
        {
            normalGame = Way("NewTable", "table"),
            voiceGame = Way("NewVoiceTable", "microphone"),
            competition = Way("NewCompetition", "trophy"),
        };
        return new PopupPanel("NewClubActivity", "table")
        {
            Components = { popup },
            Children = { PopupPanel.Header("inclub.activities.new"), popup.normalGame, popup.voiceGame, popup.competition },
        };
    }

    protected override void WhenStarted()
    {
        // Binding a button enables it.
        EventsManager.Throttle(normalGame.Button, () => OpenTable(isForVoices: false), 500);
        EventsManager.Throttle(voiceGame.Button, () => OpenTable(isForVoices: true), 500);
        EventsManager.Throttle(competition.Button, HoldCompetition, 500);
        var isPlaying = (long?)UniduxWrapper.State.GetState<GameListState>().currentGame?["id"] > 0;
        normalGame.Interactable = voiceGame.Interactable = !isPlaying;
        voiceGame.Object.SetActive(VoiceChatHelper.IsOffered);
        competition.Interactable =
            SignedIn.User is { } player
            && ClubsHelper.CanCreateCompetition(UniduxWrapper.State.GetState<ClubsState>().currentGroup, player)
            && ClubsHelper.Can(ClubsHelper.CREATE_COMPETITION);
    }

    static void OpenTable(bool isForVoices)
    {
        PopupsScheduler.Dismiss(Id);
        if (PopupsScheduler.Show<NewGamePopUp>(new BasePopup("club_new_game") { TemplatePath = "Games/NewGamePopUp" }) is { } form)
            form.voiceGame = isForVoices;
    }

    static void HoldCompetition()
    {
        PopupsScheduler.Dismiss(Id);
        if (ClubsHelper.Can(ClubsHelper.CREATE_COMPETITION))
            CompetitionsHelper.CheckCreatePermission(
                SignedIn.User!,
                SignedIn.Settings is { show_new_club_competition_creation_popup: true },
                "club"
            );
        else
            CommonPopupsHelper.ShowNoPermissionsPopup();
    }

    static ListRow Way(string name, string icon) =>
        new(name)
        {
            Icon = icon,
            Term = $"inclub.activities.{icon}",
            DetailsTerm = $"inclub.activities.{icon}.text",
        };
}
