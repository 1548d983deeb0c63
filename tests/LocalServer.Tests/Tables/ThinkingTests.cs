/*
 * Checks how tables deal with games that have their own clock and with opponents who take long or
 * choose badly. Open seats a player at a table around the small game Race, and Until moves the
 * stepped time on until something has happened. Race counts moves, and its settings say how much
 * time there is, whether thinking is held up and how many moves are refused.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Log;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

/// <summary>Games that bring a clock of their own, or opponents who need long.</summary>
public sealed class ThinkingTests
{
    readonly SteppedTime time = new();
    readonly TrafficLog log = new();
    /// <summary>
    /// Not readonly, as one test puts a server with other settings in its place.
    /// </summary>
    ServerState server;

    public ThinkingTests() => server = new(new() { Time = time, OpponentPause = TimeSpan.Zero }, log);

    [Fact]
    public async Task Who_is_played_by_the_server_loses_on_time_however_patient_it_is_with_players()
    {
        server = new(
            new()
            {
                Time = time,
                OpponentPause = TimeSpan.Zero,
                Patience = TimeSpan.FromHours(1),
            },
            log
        )
        {
            PlaysForPlayers = true,
        };
        // Race has 0 minutes here, so its clock is used up from the start, while the server's
        // patience is an hour.
        var table = Open(new Race(), out _);
        await Until(() => table.IsOver);
    }

    [Fact]
    public async Task Nobody_plays_for_a_player_whose_own_clock_runs()
    {
        var game = new Race { Minutes = 1 };
        var table = Open(game, out var player);
        server.Run(() => table.Act(player, new() { ["action"] = "set_away" }));
        await Until(() => table.IsOver);
        // No moves at all shows that set_away did not count as one and that nobody moved for the
        // player.
        Assert.Equal(("run out", 0), (game.End, game.Moves));
    }

    [Fact]
    public async Task Other_tables_go_on_while_an_opponent_thinks()
    {
        using var thought = new ManualResetEventSlim();
        var game = new Race { Minutes = 60, Thought = thought };
        var table = Open(game, out var player);
        Assert.Equal(Outcome.Done, server.Run(() => table.Act(player, new() { ["action"] = "move" })));
        await Until(() => game.IsThinking);
        // This answers only if the thinking does not hold up the server; the count is still that
        // of the player's own move.
        Assert.Equal(1, server.Run(() => game.Moves));
        thought.Set();
        await Until(() => server.Run(() => game.Moves) == 2);
        Assert.DoesNotContain(log.Entries, entry => entry.Kind == TrafficKind.Failure);
    }

    /// <summary>
    /// Two refusals are followed by one move, so Moves is 2 and the table goes on; endless refusals
    /// leave Moves at 1 and the table ends. Either way a failure is logged.
    /// </summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(int.MaxValue, 0)]
    public async Task An_opponent_whose_moves_are_refused_chooses_anew_and_never_holds_up_the_table(int refusals, int moves)
    {
        var game = new Race { Minutes = 60, Refusals = refusals };
        var table = Open(game, out var player);
        server.Run(() => table.Act(player, new() { ["action"] = "move" }));
        await Until(() => server.Run(() => table.IsOver || game.Moves == 2));
        Assert.Equal((1 + moves, moves == 0), (game.Moves, table.IsOver));
        Assert.Contains(log.Entries, entry => entry.Kind == TrafficKind.Failure);
    }

    Table Open(TableGame game, out Account player)
    {
        // A lambda may not use an out parameter, hence the local.
        var account = player = server.Accounts.Create(new());
        var table = new Table(1, new GameSetup("Race", new Random(1)), game, new Uri("http://localhost"), server);
        server.Run(() =>
        {
            table.Sit(account);
            table.Start(0);
        });
        return table;
    }

    async Task Until(Func<bool> holds)
    {
        using var patience = new CancellationTokenSource(TestClient.Patience);
        while (!holds())
        {
            Assert.False(patience.IsCancellationRequested, "It takes too long");
            // Each millisecond or so of real time lets 0.2 seconds pass in the game, so a
            // one-minute clock needs about 300 rounds.
            await Task.Delay(TimeSpan.FromMilliseconds(1), TimeProvider.System);
            time.Pass(TimeSpan.FromSeconds(0.2));
        }
    }

    /// <summary>Two seats move in turn for as long as they like.</summary>
    sealed class Race() : TableGame(new GameSetup("Race", new Random(1)))
    {
        TimeSpan used;

        public double Minutes { get; init; }

        public ManualResetEventSlim? Thought { get; init; }

        /// <summary>
        /// Volatile, since it is set while pondering and read from the test's own thread.
        /// </summary>
        public volatile bool IsThinking;

        /// <summary>So many moves of the second seat are not allowed.</summary>
        public int Refusals { get; set; }

        public int Moves { get; private set; }

        public string End { get; private set; } = "";

        public override int Seats => 2;

        public override IReadOnlyList<int> ToAct => [Moves % 2];

        public override void Deal() => State = TableState.Playing;

        public override void Continue() { }

        public override Outcome Act(int seat, JObject action)
        {
            // Lowered with each try of seat 1, also below zero, where it no longer refuses
            // anything.
            if (seat == 1 && Refusals-- > 0)
                return Outcome.Refused;
            Moves++;
            return Outcome.Done;
        }

        public override JObject Choose(int seat) => new() { ["action"] = "move" };

        /// <summary>
        /// The wait lies in the returned function, so Ponder itself comes back at once.
        /// </summary>
        public override Func<JObject> Ponder(int seat) =>
            () =>
            {
                IsThinking = true;
                Thought?.Wait(TestClient.Patience);
                return Choose(seat);
            };

        /// <summary>
        /// Both seats draw on the same time, whichever is asked about.
        /// </summary>
        public override TimeSpan? Clock(int seat) => TimeSpan.FromMinutes(Minutes) - used;

        public override void Spend(int seat, TimeSpan time) => used += time;

        public override void RunOut(int seat) => (State, End) = (TableState.Over, "run out");

        public override void Describe(JObject state, Viewer viewer) => state["hs"] = new JObject { ["player_turn"] = Moves % 2 };
    }
}
