using System.Globalization;
using Quorzel.Client.Tests.Connection;
using Quorzel.Models;

namespace Quorzel.Client.Tests.Competitions;

/// <summary>A player who has marked a move says who has done what. He sits in the second seat.</summary>
public sealed class ComplaintFormTests : IDisposable
{
    const string Submit = "post api/v4/new_competition_complaint/submit";

    readonly ScriptedServer server = new(height: 200);

    public void Dispose() => server.Dispose();

    static Competition Open => UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition!;

    [Theory]
    // Two cheat together where partners play. Pressing again takes it back, and nobody complains about himself.
    [InlineData("1 me 2 3", true, "cheating", "1,3", 30, "1,3", 30)]
    [InlineData("1 me 2 3", true, "cheating", "1", 30, null, 30)]
    [InlineData("1 me 2 3", true, "cheating", "1,2,2,me", 30, null, 30)]
    [InlineData("1 me 2 3", false, "cheating", "1", 30, "1", 30)]
    [InlineData("1 me", false, "cheating", "1", 300, "1", 300)]
    [InlineData("1 me", false, "cheating", "1", 301, "1", 300)]
    [InlineData("1 me", false, "cheating", "1", 29, null, 0)]
    [InlineData("1 me", false, "", "1", 30, null, 0)]
    // The partner is known.
    [InlineData("1 me 2 3", true, "bad_partner", "1", 30, "3", 30)]
    public void What_is_said_is_sent_once_it_is_enough(
        string seats,
        bool isTeamGame,
        string category,
        string pressed,
        int length,
        string? accused,
        int sent
    )
    {
        var form = Show(seats, isTeamGame, [40, 55]);
        CrowdComplainPopUp.selectedPins = [62, 77];
        if (category != "")
            (category == "cheating" ? form.cheatToggle : form.badPartnerToggle).IsOn = true;
        var order = seats.Split(' ');
        foreach (var player in pressed.Split(','))
            form.table.Seats[(Array.IndexOf(order, player) + order.Length - 1) % order.Length].Pressed!();
        form.description.Component.Text = new('x', length);
        server.Answer(Submit, "{}");
        form.SubmitComplain();
        server.Host.Frames(3);
        Assert.Equal(
            accused is null
                ? []
                :
                [
                    string.Create(
                        CultureInfo.InvariantCulture,
                        $$$"""{{{Submit}}} {"new_competition_complaint":{"id":5,"description":"{{{new string('x', sent)}}}","pins":[62],"category":"{{{category}}}","players":[{{{accused}}}]}}"""
                    ),
                ],
            server.Asked
        );
        Assert.Equal((accused is null, accused is null), (form != null, Open.user_competition_complaint is not null));
    }

    [Fact]
    public void A_refused_complaint_stays_to_be_sent_again_and_needs_no_marked_move()
    {
        var form = Show("1 me", isTeamGame: false, pins: null);
        form.cheatToggle.IsOn = true;
        form.table.Seats[1].Pressed!();
        form.description.Component.Text = new('x', 30);
        server.Answer(Submit, "", 500);
        server.Host.Until(() =>
        {
            form.SubmitComplain();
            return server.Asked.Count == 2;
        });
        Assert.Contains("\"pins\":[]", server.Asked[0], StringComparison.Ordinal);
        Assert.True(form != null && Open.user_competition_complaint is not null);
    }

    [Fact]
    public void Who_has_marked_two_games_is_asked_about_the_second_as_well()
    {
        var form = Show("1 me", isTeamGame: false, pins: null);
        form.cheatToggle.IsOn = true;
        form.table.Seats[1].Pressed!();
        form.description.Component.Text = new('x', 30);
        server.Answer(Submit, "{}");
        form.SubmitComplain();
        // The room hears of it before the answer is there.
        Open.user_competition_complaint = new() { id = 6 };
        server.Host.Until(() => form == null);
        Assert.Equal(6, Open.user_competition_complaint?.id);
    }

    [Fact]
    public void The_form_tells_how_much_time_is_left()
    {
        var form = Show("1 me", isTeamGame: false, pins: null);
        Assert.False(form.countdown.Object.IsActive);
        var held = Open.Clone();
        held.on_hold_ends_at = Time.UtcNow.AddSeconds(90);
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateCompetition(held));
        server.Host.Until(() => form.countdown.Object.IsActive && form.countdown.text.Text == "01:20", "the countdown");
    }

    static CrowdComplainPopUp Show(string seats, bool isTeamGame, List<int>? pins)
    {
        UniduxWrapper.Dispatch(
            CompetitionReducer.ActionCreator.UpdateCompetition(
                new()
                {
                    id = 1,
                    competition_games =
                    [
                        new()
                        {
                            game_id = 4711,
                            competition_game_seats =
                            [
                                .. seats
                                    .Split(' ')
                                    .Select(
                                        (player, index) =>
                                            new CompetitionGameSeat
                                            {
                                                index = index,
                                                competition_user = new() { user = new() { id = Number(player) } },
                                            }
                                    ),
                            ],
                        },
                    ],
                    user_competition_complaint = new()
                    {
                        id = 5,
                        game_id = 4711,
                        partnering = isTeamGame,
                        enable_select_one_user = !isTeamGame,
                        pin_range = pins,
                    },
                }
            )
        );
        return Resources.Load<Template>(CrowdComplainPopUp.Path)!.Create().Get<CrowdComplainPopUp>()!;
    }

    static long Number(string player) => player == "me" ? SignedIn.User!.id : long.Parse(player, CultureInfo.InvariantCulture);
}
