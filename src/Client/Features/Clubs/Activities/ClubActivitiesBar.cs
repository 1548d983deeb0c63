using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A table or a competition of the open club. It leads there.</summary>
sealed partial class ClubActivitiesBar : Component, IRow<ClubActivities>
{
    const long Platform = -1;

    PublicListGame? gameModel;
    Competition? compModel;

    void IRow<ClubActivities>.Show(ClubActivities item) => SetActivityModel(item);

    public void SetActivityModel(ClubActivities activity)
    {
        (gameModel, compModel) = (activity.gameModel, activity.competitionModel);
        foreach (var part in new SceneObject[] { icon, gameDetails, seatsRow })
            part.SetActive(gameModel is not null);
        foreach (var part in new SceneObject[] { compDetails, enter })
            part.SetActive(compModel is not null);
        var isOfPlatform = compModel?.user?.id == Platform;
        systemCompHighlight.SetActive(isOfPlatform);
        prizePicture.SetActive(isOfPlatform);
        avatar.Object.SetActive(compModel is not null && !isOfPlatform);
        emoteHolder.Object.SetActive(false);
        if (gameModel is { } table)
            ShowTable(table);
        else if (compModel is { } competition)
            ShowCompetition(competition, isOfPlatform);
    }

    protected override void WhenCreated()
    {
        EventsManager.Throttle(barButton.Button, Enter, 500);
        EventsManager.Throttle(enter.Button, Enter, 500);
    }

    void ShowTable(PublicListGame table)
    {
        var (options, players) = (table.game_options ?? new(), table.players_info ?? []);
        gameTitle.Text = I18n.T("games." + table.game_module);
        icon.Image.Sprite = Resources.Load<Sprite>("SquareGameIcons/" + table.game_module);
        var isNext = true;
        for (var i = 0; i < gameSeats.Length; i++)
        {
            gameSeats[i].Object.SetActive(i < table.num_players);
            var player = i < players.Length && players[i].id > 0 ? players[i] : null;
            gameSeats[i].Show(player, isNext);
            isNext &= player is not null;
        }
        gameSpeed.Show(
            I18n.T(
                "inclub.activities.speed",
                "SECONDS",
                options.play_timeout switch
                {
                    8 => "8",
                    20 => "20",
                    _ => "45",
                }
            )
        );
        minLevel.Object.SetActive(table.by_level >= 2);
        minLevel.Show(table.by_level?.ToString(CultureInfo.InvariantCulture) ?? "");
        unkickable.SetActive(options.punishable == true);
        voiceTicketIcon.SetActive(table.voice_chat);
        chatAvailable.SetActive(options.free_chat);
        chatNotAvailable.SetActive(!options.free_chat);
        balootQoyood.Object.SetActive(
            GameStore.GetGame(UniduxWrapper.State.GetState<GameListState>().gameName ?? "") is { HasQoyod: true }
        );
        balootQoyood.Image.Color = options.qoyod_game == true ? Theme.Brass : Theme.Line;
    }

    void ShowCompetition(Competition competition, bool isOfPlatform)
    {
        loginText.Object.SetActive(isOfPlatform);
        compName.Object.SetActive(!isOfPlatform);
        if (isOfPlatform)
        {
            loginText.Text = CompetitionsHelper.GetSystemTitle(competition);
            prizePicture.Get<PrizePicture>()!.Show(competition);
            competition.reward_bundle?.GetItems(items => OfferEmote(competition, items.FirstOrDefault()));
        }
        else if (competition.user is { } organizer)
        {
            avatar.Component.SetUser(organizer);
            compName.Component.SetUser(organizer, ItemsHelpers.DARK_BACKGROUND);
        }
        compGame.Show(I18n.T("games." + competition.game_module));
        seatStatus.Show($"{competition.filled_seats}/{competition.num_seats}");
        var start = competition.round == 0 ? competition.start_time ?? competition.must_start_before : null;
        timeLeft.Object.SetActive(start is not null);
        if (start is { } time)
            timeLeft.Show(I18n.Ours(TimeAgo.TimeLeftUntil(time)));
        entryFee.Show((competition.entry_fee ?? 0).Grouped());
        autoShuffleIcon.SetActive(competition.auto_shuffle == true);
        prizes.Get<CompetitionPrizes>()!.Show(competition, onlyFirst: true);
    }

    /// <summary>An emote that can be won is played by a press.</summary>
    void OfferEmote(Competition competition, Item? prize)
    {
        if (this == null || compModel != competition || prize?.applies_on != ItemsHelpers.AppliesOn.Emote)
            return;
        prizePicture.SetActive(false);
        emoteHolder.Object.SetActive(true);
        emoteHolder.Component.Show(prize);
    }

    void Enter()
    {
        if (!ClubActivitesTab.MayPlay())
            GuestQuestion.Ask();
        else if (gameModel is { } table)
            GamesHelper.RedirectToGame(table.id, recording: false);
        else if (compModel is { } competition)
            OurSceneManager.GoToScene("InCompetition", () => CompetitionActions.GetCompetition(competition.id));
    }
}
