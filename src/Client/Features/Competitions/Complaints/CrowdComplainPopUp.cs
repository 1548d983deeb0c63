using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Lies over the room of a competition in which the player has marked a move: he says who has done what, or takes it back.</summary>
sealed partial class CrowdComplainPopUp : Component
{
    const int Shortest = 30,
        Longest = 300;
    const string Cheating = "cheating",
        BadPartner = "bad_partner",
        Question = "crowd_close_complain_popup";

    /// <summary>Seen from the player's own seat.</summary>
    const int Me = 0,
        Partner = 2;

    static readonly PerRun<List<int>?> pins = new(() => null);

    readonly List<long> selectedPlayers = [];
    List<CompetitionGameSeat> seats = [];
    CompetitionComplain complain = null!;
    bool isSent;

    /// <summary>The first and the last step of the recording that the complaint is about. The replay moves them, and they outlive the form.</summary>
    public static List<int>? selectedPins
    {
        get => pins.Value;
        set => pins.Value = value;
    }

    public required Toggle cheatToggle { get; init; }
    public required Toggle badPartnerToggle { get; init; }
    public required TreeTable table { get; init; }
    public required TextArea description { get; init; }
    public required CompetitionCountdown countdown { get; init; }

    /// <summary>Of the complaint that it was made for.</summary>
    public long Id => complain.id;

    protected override void WhenCreated()
    {
        var competition = UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition!;
        complain = competition.user_competition_complaint!;
        selectedPins = [.. complain.pin_range ?? []];
        badPartnerToggle.Object.SetActive(complain.partnering);
        badPartnerToggle.ValueChanged.AddListener(isOn =>
        {
            UnSelectSeats();
            if (isOn)
                SelectSeat(Partner);
        });
        RenderRound(competition, competition.GetCompetitionGame(complain.game_id)!);
    }

    /// <summary>The room's own countdown lies below the form.</summary>
    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<CompetitionState>().CurrentCompetition?.on_hold_ends_at,
            end => countdown.Show(end, isObjection: true)
        );

    protected override void WhenDestroyed() => PopupsScheduler.Dismiss(Question);

    /// <summary>The server asks no longer. Whoever was still writing, or watching the game, is told.</summary>
    public void End(Competition open)
    {
        if (!isSent && open.GetCompetitionGame(complain.game_id) is not null)
            ShowToastMessage("in_competition.popups.crowd.too_late");
        Object.DestroyNow();
    }

    void RenderRound(Competition competition, CompetitionGame game)
    {
        seats = SortLocalSeats(game.competition_game_seats ?? []);
        var turned = game.Clone();
        turned.competition_game_seats =
        [
            .. seats.Select(
                (seat, slot) =>
                    new CompetitionGameSeat
                    {
                        id = seat.id,
                        index = slot,
                        competition_user = seat.competition_user,
                    }
            ),
        ];
        table.Render(competition, turned, isPopup: true);
        // His frame is lit like that of a player who is chosen.
        table.Seats[Me].group.Alpha = Theme.States.DisabledAlpha;
        for (var i = 0; i < table.Seats.Count; i++)
        {
            var slot = i;
            table.Seats[slot].Pressed = () => Press(slot);
        }
    }

    /// <summary>The player's own comes first, and the others keep their order.</summary>
    static List<CompetitionGameSeat> SortLocalSeats(List<CompetitionGameSeat> seats)
    {
        var mine = seats.Find(seat => SignedIn.Is(seat.competition_user?.user))?.index ?? 0;
        return [.. seats.Select((_, i) => seats[(i + mine) % seats.Count])];
    }

    void Press(int slot)
    {
        if (slot == Me)
            ShowToastMessage("in_competition.popups.crowd.warning_selected_your_self");
        else if (badPartnerToggle.IsOn)
            ShowToastMessage("in_competition.popups.crowd.partner_is_known");
        else if (PlayerAt(slot) is { } player && selectedPlayers.Contains(player))
            UnSelectSeat(slot);
        else
            SelectSeat(slot);
    }

    long? PlayerAt(int slot) => seats.ElementAtOrDefault(slot)?.competition_user?.user?.id;

    void SelectSeat(int slot)
    {
        if (PlayerAt(slot) is not { } player)
            return;
        selectedPlayers.Add(player);
        table.Seats[slot].IsChosen = true;
    }

    void UnSelectSeat(int slot)
    {
        selectedPlayers.RemoveAll(player => player == PlayerAt(slot));
        table.Seats[slot].IsChosen = false;
    }

    void UnSelectSeats()
    {
        for (var slot = 0; slot < table.Seats.Count; slot++)
            UnSelectSeat(slot);
    }

    void WatchGameClicked() => GamesHelper.RedirectToGame(complain.game_id, recording: true);

    public void SubmitComplain()
    {
        if (!ValidateSubmit())
            return;
        isSent = true;
        CrowdActions.SubmitComplain(
            complain.id,
            description.Component.Text,
            selectedPins is [var pin, ..] ? pin : null,
            badPartnerToggle.IsOn ? BadPartner : Cheating,
            selectedPlayers,
            () =>
            {
                ShowToastMessage("in_competition.popups.crowd.submitted_message");
                Object.Destroy();
            },
            onFailure: () => isSent = false
        );
    }

    /// <summary>Says what is still missing.</summary>
    bool ValidateSubmit()
    {
        var missing =
            !cheatToggle.IsOn && !badPartnerToggle.IsOn ? "type_message"
            : selectedPlayers.Count == 0 ? "select_players_message"
            : cheatToggle.IsOn && !complain.enable_select_one_user && selectedPlayers.Count == 1 ? "select_two_players_message"
            : description.Component.Text.Length < Shortest ? "minimum_characters_message"
            : null;
        if (missing is not null)
            ShowToastMessage("in_competition.popups.crowd.validation_warning." + missing);
        return missing is null;
    }

    void CloseComplain() =>
        PopupsScheduler.Show(
            new BasePopup(Question)
            {
                Header = I18n.T("in_competition.popups.crowd.close_complain_message"),
                CloseButton = false,
                CloseBackground = false,
                Destroys = true,
                Buttons =
                [
                    new()
                    {
                        Title = I18n.T("in_competition.popups.crowd.close_complain_submit"),
                        Callback = () =>
                        {
                            CrowdActions.CloseComplain(complain.id);
                            Object.Destroy();
                        },
                    },
                    new() { Title = I18n.T("ingame.popup.back_to_game_list"), Callback = () => PopupsScheduler.Dismiss(Question) },
                ],
            }
        );

    static void ShowToastMessage(string term) => ToastMessage.ShowText(I18n.T(term));
}
