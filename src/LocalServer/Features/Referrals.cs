using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Items;

[assembly: Feature<Referrals>]

namespace Quorzel.LocalServer.Features;

/// <summary>A road of chests for inviting friends. An invitation leads nobody here, so whoever accepts the player's friendship counts in place of those who would come by one.</summary>
sealed class Referrals : Feature
{
    const int NeededLevel = 10,
        RoadId = 1;

    static readonly (int Id, int Friends, Bundle Prize)[] milestones =
    [
        (1, 1, new() { Tokens = 300 }),
        (2, 3, new() { Tokens = 700, Items = [new(2005)] }),
        (3, 5, new() { Tokens = 1500, PremiumDays = 3 }),
        (
            4,
            10,
            new()
            {
                Tokens = 5000,
                Points = 200,
                Items = [new(2010, 2)],
            }
        ),
    ];

    /// <summary>For the first friend.</summary>
    public static Bundle FirstPrize => milestones[0].Prize;

    public override JObject Settings(ApiRequest visit) =>
        new() { ["social_view_show_referral_progression"] = true, ["referral_progression_level_thershold"] = NeededLevel };

    public override void AddRequests(RouteTable requests) =>
        requests.Add("GET", "referral_progressions/show_active", request => ApiAnswer.Ok(Describe(request.Player!)));

    public void Joined(Account player, Account friend)
    {
        var guests = RecordOf<Guests>(player);
        if (guests.Former.Contains(friend.Id) || !guests.Invited.Add(friend.Id))
            return;
        Save();
        GoOn(player);
    }

    /// <summary>Whoever makes friends again with the same player has invited nobody.</summary>
    public void Parted(Account player, Account friend) => RecordOf<Guests>(player).Former.Add(friend.Id);

    /// <summary>A guest may have reached the level that counts.</summary>
    public override void PlayerChanged(Account player, bool isSeen)
    {
        foreach (var host in State.Accounts.Players.Where(host => RecordOf<Guests>(host).Invited.Contains(player.Id)).ToList())
            GoOn(host);
    }

    void GoOn(Account player)
    {
        var (reached, progress) = (RecordOf<Guests>(player).Reached, Progress(player));
        var won = milestones.Where(milestone => milestone.Friends <= progress && reached.Add(milestone.Id)).ToList();
        if (won.Count == 0)
            return;
        foreach (var milestone in won)
            State.Belongings.Give(player, milestone.Prize, "invitation");
        State.Players.Tell(player.Id, "ReferralProgressionPopup", Describe(player));
    }

    int Progress(Account player) => RecordOf<Guests>(player).Invited.Count(id => State.Accounts.Find(id)?.Level >= NeededLevel);

    JObject Describe(Account player) =>
        new()
        {
            ["progression"] = new JObject
            {
                ["id"] = RoadId,
                ["name"] = "referral_progression.title",
                ["milestones"] = new JArray(
                    milestones.Select(milestone => new JObject
                    {
                        ["id"] = milestone.Id,
                        ["threshold"] = milestone.Friends,
                        ["reward_bundle"] = milestone.Prize.Describe(State.Catalogue),
                    })
                ),
            },
            ["progression_user"] = new JObject
            {
                ["id"] = player.Id,
                ["progress"] = Progress(player),
                ["claimed_rewards"] = new JArray(RecordOf<Guests>(player).Reached),
                ["invited_friends_count"] = RecordOf<Guests>(player).Invited.Count,
            },
        };

    sealed class Guests
    {
        public HashSet<long> Invited { get; set; } = [];

        /// <summary>Friends with whom it was over once.</summary>
        public HashSet<long> Former { get; set; } = [];

        /// <summary>The milestones whose prize was given.</summary>
        public HashSet<int> Reached { get; set; } = [];
    }
}
