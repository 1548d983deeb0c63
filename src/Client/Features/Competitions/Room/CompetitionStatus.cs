using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Says what is going on in the open competition, and how long it takes.</summary>
sealed class CompetitionStatus : Component
{
    const int LineLength = 44,
        BesideCountdown = 32;

    /// <summary>Hours of the server's clock, which the planned rounds are told in.</summary>
    const int ServerZone = 3;

    public required Label first { get; init; }
    public required Label second { get; init; }
    public required SceneObject texts { get; init; }
    public required CompetitionCountdown countdown { get; init; }

    public static SceneObject Build()
    {
        var (first, second, countdown) = (Theme.Title2.Label(Theme.Ivory), Theme.Body2.Label(Theme.Mist), CompetitionCountdown.Build());
        var texts = new Column("Texts", 4)
        {
            ExpandsWidth = true,
            Grows = true,
            Children = { new Words("First", first, atStart: true), new Words("Second", second, atStart: true) },
        };
        return new Row("Status", Theme.Space.BetweenTargets)
        {
            Components =
            {
                new CompetitionStatus
                {
                    first = first,
                    second = second,
                    texts = texts,
                    countdown = countdown.Get<CompetitionCountdown>()!,
                },
            },
            Children = { texts, countdown },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => (state.GetState<CompetitionState>().CurrentCompetition, state.GetState<CompetitionState>().movingSeat),
            open =>
            {
                if (open.CurrentCompetition is { } competition)
                    Render(competition, open.movingSeat is not null);
            }
        );

    void Render(Competition competition, bool isMoving)
    {
        if (isMoving)
        {
            Show("competitions_msgs.moving_info");
            return;
        }
        countdown.Show(null);
        var isOrganizer = CompetitionsHelper.isOrganizer();
        switch (competition.state)
        {
            case "organizing":
                ShowOrganizing(competition, isOrganizer);
                break;
            case "running" when CompetitionActionButtons.FindMyGame(competition) is not null:
                Show("competition_state.running.my_turn");
                break;
            case "running" when CompetitionsHelper.MyCompetitionUser(competition) is { status: "missed" }:
                Show("competition_state.running.missed");
                break;
            case "running" when CompetitionsHelper.MyCompetitionUser(competition) is { status: "left" or "kicked_out" }:
                Show("competition_state.running.out");
                break;
            case "running" when CompetitionsHelper.MyCompetitionUser(competition) is { status: "accepted" } && IsStillIn(competition):
                Show("competition_state.running.others");
                break;
            case "on_hold":
                Show("competition_state.on_hold", "competition_state.prize_after_hold", BesideCountdown);
                countdown.Show(competition.on_hold_ends_at, isObjection: true);
                break;
            case "change_seats":
                Show("competition_state.change_seat.message", lineLength: BesideCountdown);
                countdown.Show(competition.ends_at);
                break;
            case "org_frozen":
                Show(
                    !isOrganizer ? "competition_state.org_frozen"
                        : competition.organizer_actions is { Count: > 0 } ? "competitions.organizer_resolve"
                        : "competitions.organizer_take_actions",
                    lineLength: BesideCountdown
                );
                countdown.Show(competition.org_frozen_ends_at, isObjection: true);
                break;
            case "dispute":
                Show(isOrganizer ? "competition_state.dispute.organizer" : "competition_state.dispute", lineLength: BesideCountdown);
                countdown.Show(competition.dispute_ends_at, isObjection: true);
                break;
            case "running" or "shuffling" or "frozen" or "cancelled" or "finished" or "failed":
                Show("competition_state." + competition.state);
                break;
            default:
                Show(null);
                break;
        }
    }

    /// <summary>The player has won so far, or waits for his first table.</summary>
    internal static bool IsStillIn(Competition competition) => LastGameOf(competition) is { state: "not_created" };

    /// <summary>The one in the latest round that the player has come to.</summary>
    public static CompetitionGame? LastGameOf(Competition competition) =>
        competition.competition_games?.FindLast(game =>
            game.competition_game_seats?.Exists(seat => SignedIn.Is(seat.competition_user?.user)) == true
        );

    void ShowOrganizing(Competition competition, bool isOrganizer)
    {
        var free = (competition.num_seats ?? 0) - (competition.players?.Count ?? 0);
        first.Text = I18n.T(
            free > 0 ? "competition_state.organizing.free_seats" : "competition_state.organizing.full",
            "COUNT",
            $"{free}",
            LineLength,
            count: free
        );
        // Only who organizes it can tell others.
        second.Text =
            isOrganizer && competition.join_code_competition
                ? I18n.T(
                    "in_competitions.tabs.competition.competition_starting_message_with_code",
                    "CODE",
                    (competition.join_code ?? "").ToUpperInvariant(),
                    LineLength
                )
                : I18n.T("in_competitions.tabs.competition.competition_starting_message", LineLength);
        texts.SetActive(true);
        second.Object.SetActive(true);
        countdown.Show(competition.ends_at ?? StartOf(competition));
    }

    /// <summary>The planned day and hour, which is the server's.</summary>
    internal static DateTime? StartOf(Competition competition) =>
        competition.round_hour is { } hour ? competition.start_date?.AddHours(hour - ServerZone) : competition.start_date;

    void Show(string? term, string? secondTerm = null, int lineLength = LineLength)
    {
        texts.SetActive(term is not null);
        second.Object.SetActive(secondTerm is not null);
        if (term is not null)
            first.Text = I18n.T(term, lineLength);
        if (secondTerm is not null)
            second.Text = I18n.T(secondTerm, lineLength);
    }
}
