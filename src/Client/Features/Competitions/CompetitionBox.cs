using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel;

/// <summary>The card of a competition, on any list: set its <see cref="model"/>, and call <see cref="RenderBox"/>.</summary>
sealed partial class CompetitionBox : Component, IRow<Competition>
{
    public Competition? model { get; set; }

    /// <summary>The list that it lies on.</summary>
    public CompetitionPage Page { get; set; }

    /// <summary>What a press does to a party's preset, in place of leading into a room.</summary>
    Action<int, int, int, Competition>? partyPresetOnClickEvent;
    int partyFreeCompsCurrentCount,
        partyNextAvailableCompetitionDate,
        _paidCompsCount;

    bool IsMine => Page is CompetitionPage.Mine or CompetitionPage.MineEverywhere;

    static bool IsInClub => OurSceneManager.GetActiveScene().StartsWith("InClub", StringComparison.Ordinal);

    void IRow<Competition>.Show(Competition item)
    {
        model = item;
        RenderBox();
    }

    /// <param name="onClick">Takes the three numbers and the preset.</param>
    public void RenderPartyPresetBox(
        Competition preset,
        int freeCompsCount,
        int nextAvailableDate,
        int paidCompsCount,
        Action<int, int, int, Competition> onClick
    )
    {
        (partyFreeCompsCurrentCount, partyNextAvailableCompetitionDate, _paidCompsCount, partyPresetOnClickEvent) = (
            freeCompsCount,
            nextAvailableDate,
            paidCompsCount,
            onClick
        );
        model = preset;
        RenderBox();
    }

    public void RenderBox()
    {
        var competition = model!;
        var (isEvent, isHeading, isRoom) = (
            competition.duvaEvent is not null,
            CompetitionPages.IsHeading(competition),
            competition.IsRoomCompetition()
        );
        duvaContainer.SetActive(isEvent);
        heading.SetActive(isHeading);
        roomContainer.SetActive(isRoom);
        competitionContainer.SetActive(!isEvent && !isHeading && !isRoom);
        if (isEvent)
            ImageLoader.LoadSpriteToTarget(competition.duvaEvent!.index_image, duvaImage);
        roomContainer.DestroyChildrenNow();
        if (isRoom)
        {
            var room = RoomsRenderer.Build(competition, swiper: null);
            room.Transform.Size = new(RoomWidth, RoomHeight);
            room.Children.Add(RoomStanding.Build(competition, IsMine));
            roomContainer.Children.Add(room);
        }
        if (isEvent || isHeading || isRoom)
            return;
        entry.Show(competition);
        entry.ViewsChanged = () => RenderEntry(competition, CompetitionsHelper.IsSystemCompetition(competition));
        cardButton.OnClick(GoToCompetition);
        var isSystem = CompetitionsHelper.IsSystemCompetition(competition);
        RenderOrganizer(competition, isSystem);
        RenderStatus(competition, isSystem);
        prizes.Show(competition, namesItems: false);
        RenderEntry(competition, isSystem);
        RenderTimer();
    }

    protected override void WhenEnabled() => CallLater(RenderTimer, 1, every: 1);

    protected override void WhenDisabled() => CancelCalls(RenderTimer);

    void RenderOrganizer(Competition competition, bool isSystem)
    {
        var (withAi, isInClub) = (competition.with_ai_partnering == true, IsInClub);
        gameCard.Object.SetActive(isInClub || Page == CompetitionPage.MineEverywhere);
        if (gameCard.Object.ActiveSelf)
            gameCard.Sprite = Resources.Load<Sprite>("SquareGameIcons/" + competition.game_module);
        var isFree = !gameCard.Object.ActiveSelf;
        organizerAvatar.Object.SetActive(isFree && !isSystem && !withAi);
        systemBadge.Object.SetActive(isFree && isSystem && !withAi);
        aiAvatar.SetActive(isFree && isSystem && withAi);
        if (isSystem)
            systemBadge.Show(competition);
        else
            organizerAvatar.Component.SetUser(competition.user!);
        if (Page == CompetitionPage.MineEverywhere)
            login.Component.SetLogin(I18n.T("games." + competition.game_module, applyRTL: false));
        else if (isSystem)
            login.Component.SetLogin(
                withAi
                    ? I18n.T(
                        "games.with_ai_partner.title",
                        "GAME",
                        I18n.T("games." + competition.game_module, applyRTL: false),
                        applyRTL: false
                    )
                    : CompetitionsHelper.GetSystemTitle(competition, applyRTL: false)
            );
        else
            login.Component.SetUser(competition.user!, ItemsHelpers.DARK_BACKGROUND);
        clubSection.SetActive(competition.group is not null && !isInClub);
        if (competition.group is not { } club)
            return;
        clubLogo.Component.UpdateClubAvatar(club.avatar);
        RunTimeTextFixer.Fix(clubName, club.name ?? "");
    }

    void RenderStatus(Competition competition, bool isSystem)
    {
        status.Object.SetActive(IsMine || competition.party_paid_feature_competition == true);
        status.Text = IsMine ? StatusOf(competition) : I18n.T("competitions.competition_index.label.paid_feature");
        running.Object.SetActive(IsMine && competition.round >= 1);
        running.SetCurrentCompetitionID(IsMine && competition.round >= 1 ? competition.id : RunningCompetitionIndicator.None);
        signs.Object.SetActive(signs.Show(competition, withTexts: Page == CompetitionPage.New));
        points.Show(competition, isOffered: isSystem);
        speed.Object.SetActive(!isSystem);
        speed.Text = I18n.T(
            "competitions.competition_index.seconds",
            "COUNT",
            competition.play_timeout.ToString(CultureInfo.InvariantCulture),
            count: competition.play_timeout
        );
        autoAccept.SetActive(!isSystem && competition.auto_accept == true);
        shuffle.SetActive(!isSystem && competition.auto_shuffle == true);
    }

    void RenderEntry(Competition competition, bool isSystem)
    {
        seats.Text = string.Create(CultureInfo.InvariantCulture, $"{competition.filled_seats}/{competition.num_seats}");
        seatsFill.FillAmount = competition.num_seats > 0 ? (float)(competition.filled_seats ?? 0) / competition.num_seats.Value : 0;
        ticketCard.SetActive(
            isSystem
                && competition.party_competition != true
                && SignedIn.Settings is { show_competition_tickets: true }
                && CompetitionsHelper.CanEnterWithAnyTicket(competition)
        );
        var adverts = CompetitionsHelper.IsAdsCompetition(competition) ? competition.progressive_ads_details : null;
        feeIcon.Sprite = Icon.Load(adverts is null ? "coin" : "eye");
        entryFee.Text =
            adverts is not null ? string.Create(CultureInfo.InvariantCulture, $"{adverts.current_views}/{adverts.max_views}")
            : competition.entry_fee > 0 ? competition.entry_fee.Value.Grouped()
            : I18n.T("competitions.free");
        var (hasButtons, isRapid) = (
            Page == CompetitionPage.New && SignedIn.Settings is { competitions_list_button: true },
            CompetitionsHelper.IsRapidCompetition(competition)
        );
        playNowButton.Object.SetActive(hasButtons && isRapid);
        redirectionButton.Object.SetActive(hasButtons && !isRapid && isSystem);
        playNowButton.Component.OnClick(GoToCompetition);
        redirectionButton.Component.OnClick(GoToCompetition);
    }

    void RenderTimer()
    {
        var left = TimeUntil(model);
        timerContainer.SetActive(left is not null);
        timerText.Text = left ?? "";
    }

    /// <summary>How far a player's own competition is.</summary>
    public static string StatusOf(Competition competition) =>
        I18n.T(
            "competitions.competition_index.label."
                + competition.round switch
                {
                    0 => "new",
                    >= 1 => "in_progress",
                    -1 => "finished",
                    -2 => "failed",
                    _ => "canceled",
                }
        );

    /// <summary>Until it begins, or has to at the latest; below 0 afterwards, and null where that isn't known.</summary>
    public static long? SecondsUntil(Competition? competition) =>
        competition is { round: 0 }
            ? (competition.start_time ?? competition.must_start_before) - (long)TimeAgo.ConvertToUnixTimestamp(Time.UtcNow)
            : null;

    /// <summary>How long until it begins, or has to at the latest; null where that isn't known, or past.</summary>
    public static string? TimeUntil(Competition? competition)
    {
        if (SecondsUntil(competition) is not { } seconds)
            return null;
        var left = Math.Max(0, seconds);
        var (unit, number) = left switch
        {
            >= 2 * TimeAgo.DAY => ("days", left / TimeAgo.DAY),
            >= 2 * TimeAgo.HOUR => ("hours", left / TimeAgo.HOUR),
            >= TimeAgo.MINUTE => ("minutes", left / TimeAgo.MINUTE),
            _ => ("seconds", left),
        };
        return I18n.T("timer_" + unit, unit.ToUpperInvariant(), number.ToString(CultureInfo.InvariantCulture), count: number);
    }

    void GoToCompetition()
    {
        var competition = model!;
        if (SignedIn.User is { } user && CompetitionsHelper.IsUserBanned(user))
            CompetitionPopupsHelper.ShowBannedPopup(user);
        else if (partyPresetOnClickEvent is not null)
            partyPresetOnClickEvent(partyFreeCompsCurrentCount, partyNextAvailableCompetitionDate, _paidCompsCount, competition);
        else if (CompetitionsHelper.IsAdsCompetition(competition))
            entry.Enter();
        else if (CompetitionsHelper.IsRapidCompetition(competition))
            CompetitionActions.JoinCompetition(competition, "competition_list");
        else
            CompetitionActions.GoToRoom(competition.id);
    }

    void GoToDuvaEvent()
    {
        if (model?.duvaEvent is { } chosen)
            OurSceneManager.GoToScene("InEvent", () => GameEventActions.GetGameEvent(chosen.id));
    }
}
