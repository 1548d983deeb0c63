using System.Security.Cryptography;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Sockets;

[assembly: Feature<Parties>]

namespace Quorzel.LocalServer.Features;

/// <summary>A few friends and their chat, in which each change leaves a line. Whoever has the link may join.</summary>
sealed partial class Parties : Feature
{
    const int Room = 8;

    static readonly TimeSpan untilResidentAnswers = TimeSpan.FromSeconds(4);

    PartyRegister Register => FileOf<PartyRegister>("all");

    public override JObject Constants(Uri server) =>
        new()
        {
            ["parties_games_modules"] = games.ToJson(),
            ["parties_max_free_comps"] = MostFree,
            ["party_max_size"] = Room,
            ["party_avatar_max_file_size"] = 2048,
            ["party_paid_features_consts"] = DescribeFeatures(server),
        };

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["parties_enabled"] = true,
            ["parties_stats"] = true,
            ["parties_subscription"] = true,
        };

    public override IEnumerable<long>? MembersOf(string channel) =>
        !channel.StartsWith("p_", StringComparison.Ordinal) ? null : Find(channel[2..])?.Members.Select(member => member.Player) ?? [];

    /// <summary>Pictures and recordings are paid for.</summary>
    public override bool MayWrite(Account player, string channel, string kind) =>
        !channel.StartsWith("p_", StringComparison.Ordinal)
        || kind is not ("image" or "voice")
        || Find(channel[2..]) is { } party && SecondsLeft(party) > 0;

    public override void AddCalls(CallTable calls) => calls.Add("web", "fetch_user_parties", call =>
        {
            var player = call.Connection.Player!.Id;
            TellAll(player);
            foreach (var party in Register.Parties.Where(party => party.MemberOf(player) is not null))
                EndInTime(party);
        });

    public override void AddRequests(RouteTable requests)
    {
        AddPaidFeatures(requests);
        AddCompetitions(requests);
        requests.Add("GET", "parties/{}/party_stats/weekly_stats", request =>
            MyParty(request) is { } party
                ? ApiAnswer.Ok(new JObject { ["party_stats"] = DescribeWeek(party, request.Player!, request.Server) })
                : Refused(request)
        );
        requests.Add("POST", "parties", Create);
        requests.Add("POST", "parties/{}", request =>
            Find(request.PathValues[0]) is { } party && MayLook(request, party)
                ? ApiAnswer.Ok(new JObject { ["party"] = Describe(party, request.Server) })
                : Refused(request)
        );
        requests.Add("PUT", "parties/{}", Edit);
        requests.Add("DELETE", "parties/{}", request => ForWhoRunsIt(
                request,
                member => member.Rank == "creator",
                party =>
                {
                    Register.Parties.Remove(party);
                    foreach (var member in party.Members)
                        State.Players.Tell(member.Player, "deleteParty", party.Id);
                    State.Features.Get<Chat>().Forget($"p_{party.Id}");
                    State.Features.Get<Competitions>().Cancel(party);
                }
            ));
        requests.AddOpen("GET", "parties/{}/pictures/{}", request =>
            Accounts.ReadPicture(Find(request.PathValues[0])?.Avatar) is { } picture ? new(200, picture, "image/jpeg") : ApiAnswer.NotFound
        );
        requests.Add("POST", "party_users", Join);
        requests.Add("PUT", "party_users/{}", request => ForMember(
                request,
                (party, me, member) =>
                    me.Runs && member.Rank != "creator" && member != me && (string?)request.Body["member_type"] is "admin" or "member",
                (party, member) =>
                {
                    var before = member.Rank;
                    member.Rank = (string)request.Body["member_type"]!;
                    if (member.Rank == "admin" && before != "admin")
                        Notify(
                            request.Player!,
                            member.Player,
                            $"أنت الآن مشرف في شلّة {party.Name}",
                            $"You are now an admin of the party {party.Name}",
                            $"quorzel://parties/{party.Id}"
                        );
                }
            ));
        requests.Add("DELETE", "party_users/{}", request => ForMember(
                request,
                (_, me, member) => member.Rank != "creator" && (member == me || me.Runs),
                (party, member) =>
                {
                    var isRemoved = member.Player != request.Player!.Id;
                    Note(party, request.Player!, isRemoved ? "remove" : "leave", member.Player);
                    if (isRemoved)
                    {
                        // The link that he came by must not lead back, and clients explain it to ordinary members only.
                        party.Code = NewCode();
                        member.Rank = "member";
                        State.Players.Tell(member.Player, server =>
                            MergeParty(party, new() { ["party_users"] = DescribeMembers(party, server) })
                        );
                    }
                    party.Members.Remove(member);
                    State.Players.Tell(member.Player, "deleteParty", party.Id);
                }
            ));
        requests.Add("GET", "party_join_requests/{}/invitation_link", request =>
            MyParty(request) is { } party ? ApiAnswer.Ok(new JObject { ["invitation_link"] = LinkOf(party) }) : Refused(request)
        );
        requests.Add("POST", "party_join_requests/{}/invite", request =>
        {
            if (MyParty(request) is not { } party)
                return Refused(request);
            foreach (var id in request.Body["ids"] ?? new JArray())
                Invite(party, request.Player!, (long)id);
            return ApiAnswer.Ok(new JObject());
        });
    }

    static ApiAnswer Refused(ApiRequest request) =>
        ApiAnswer.Refused(
            403,
            (string?)request.Body["join_code"] is null
                ? request.Say("لا يمكنك ذلك في هذه الشلّة.", "You can't do that in this party.")
                : request.Say("لم تعد هذه الدعوة صالحة. اطلب دعوة جديدة.", "This invitation is out of date. Ask for a new one.")
        );

    Party? Find(string? id) => Register.Parties.Find(party => $"{party.Id}" == id);

    Party? MyParty(ApiRequest request) =>
        Find(request.PathValues[0]) is { } party && party.MemberOf(request.Player!.Id) is not null ? party : null;

    static bool MayLook(ApiRequest request, Party party) =>
        party.MemberOf(request.Player!.Id) is not null || (string?)request.Body["join_code"] == party.Code;

    static bool IsName(string name) => name.Length is >= 4 and <= 19;

    static string NewCode() => RandomNumberGenerator.GetHexString(12, lowercase: true);

    static string LinkOf(Party party) => $"quorzel://parties/{party.Id}/join?code={party.Code}";

    ApiAnswer Create(ApiRequest request)
    {
        if ((string?)request.Body["party"]?["name"] is not { } name || !IsName(name))
            return ApiAnswer.Refused(422, request.Say("اسم الشلّة من 4 إلى 19 حرفًا.", "A party's name has 4 to 19 letters."));
        var picture = (string?)request.Body["party"]!["avatar"];
        if (picture is not null && Accounts.ReadPicture(picture) is null)
            return NoPicture(request);
        var party = new Party
        {
            Id = ++Register.LastId,
            Name = name,
            Avatar = picture,
            Code = NewCode(),
            Created = State.Time.GetUtcNow(),
        };
        party.Members.Add(
            new()
            {
                Id = ++Register.LastId,
                Player = request.Player!.Id,
                Rank = "creator",
            }
        );
        Register.Parties.Add(party);
        Save(Register);
        if (!RecordOf<Founder>(request.Player!).HasFounded)
        {
            RecordOf<Founder>(request.Player!).HasFounded = true;
            State.Belongings.Give(request.Player!, new() { Items = [new(Present)] }, "party");
        }
        return ApiAnswer.Ok(new JObject { ["party"] = Describe(party, request.Server) });
    }

    ApiAnswer Join(ApiRequest request)
    {
        if (Find($"{request.Body["group_id"]}") is not { } party || !MayLook(request, party))
            return Refused(request);
        return Enter(party, request.Player!)
            ? ApiAnswer.Ok(new JObject { ["group"] = Describe(party, request.Server) })
            : ApiAnswer.Refused(422, request.Say("اكتملت هذه الشلّة.", "This party is full."));
    }

    ApiAnswer Edit(ApiRequest request)
    {
        var (name, picture) = ((string?)request.Body["party"]?["name"], (string?)request.Body["party"]?["avatar"]);
        if (picture is not null && Accounts.ReadPicture(picture) is null)
            return NoPicture(request);
        return ForWhoRunsIt(
            request,
            member => member.Rank == "creator",
            party =>
            {
                party.Name = name is not null && IsName(name) ? name : party.Name;
                if (picture is not null)
                    (party.Avatar, party.Pictures) = (picture, party.Pictures + 1);
                Tell(party, server => new() { ["name"] = party.Name, ["avatar"] = AvatarOf(party, server) });
                Note(party, request.Player!, "rename");
            }
        );
    }

    static ApiAnswer NoPicture(ApiRequest request) =>
        ApiAnswer.Refused(422, request.Say("هذه ليست صورة صالحة.", "This is not a picture that can be used."));

    bool Enter(Party party, Account player)
    {
        if (party.MemberOf(player.Id) is not null)
            return true;
        if (party.Members.Count >= Room)
            return false;
        party.Members.Add(new() { Id = ++Register.LastId, Player = player.Id });
        Save(Register);
        TellAll(player.Id);
        TellMembers(party);
        Note(party, player, "join");
        return true;
    }

    /// <summary>Players are told; residents like to come to their friends.</summary>
    void Invite(Party party, Account by, long friend)
    {
        if (State.Accounts.Find(friend) is not { } invited || party.MemberOf(friend) is not null)
            return;
        if (invited.IsResident && State.Features.Get<Friends>().AreFriends(by.Id, friend))
            State.After(State.Hurried(untilResidentAnswers), () => Enter(party, invited));
        else
            Notify(
                by,
                friend,
                $"يدعوك {by.Login} إلى شلّة {party.Name}",
                $"{by.Login} invites you to the party {party.Name}",
                LinkOf(party)
            );
    }

    void Notify(Account by, long player, string arabic, string english, string url) =>
        State.Features.Get<Notifications>().Send(player, by, "party", arabic, english, url);

    ApiAnswer ForWhoRunsIt(ApiRequest request, Func<PartyMember, bool> may, Action<Party> change)
    {
        if (MyParty(request) is not { } party || !may(party.MemberOf(request.Player!.Id)!))
            return Refused(request);
        change(party);
        Save(Register);
        return ApiAnswer.Ok(new JObject());
    }

    ApiAnswer ForMember(ApiRequest request, Func<Party, PartyMember, PartyMember, bool> may, Action<Party, PartyMember> change)
    {
        if (
            Find($"{request.Body["group_id"]}") is not { } party
            || party.MemberOf(request.Player!.Id) is not { } me
            || party.Members.Find(member => $"{member.Id}" == request.PathValues[0]) is not { } member
            || !may(party, me, member)
        )
            return Refused(request);
        change(party, member);
        Save(Register);
        TellMembers(party);
        return ApiAnswer.Ok(new JObject());
    }

    void Note(Party party, Account by, string action, long? target = null)
    {
        var log = new JObject { ["actor"] = by.Login, ["action"] = action };
        if (target is { } id && id != by.Id)
            log["target"] = State.Accounts.Find(id)?.Login;
        State.Features.Get<Chat>().Note($"p_{party.Id}", by.Id, "party_log", new() { ["party_log"] = log });
    }

    void TellAll(long player) =>
        State.Players.Tell(player, server =>
            [
                "updatePartiesList",
                new JObject
                {
                    ["parties"] = new JObject(
                        Register
                            .Parties.Where(party => party.MemberOf(player) is not null)
                            .Select(party => new JProperty($"{party.Id}", Describe(party, server)))
                    ),
                },
            ]
        );

    void TellMembers(Party party) => Tell(party, server => new() { ["party_users"] = DescribeMembers(party, server) });

    void Tell(Party party, Func<Uri, JObject> updates)
    {
        foreach (var member in party.Members)
            State.Players.Tell(member.Player, server => MergeParty(party, updates(server)));
    }

    static JArray MergeParty(Party party, JObject updates) => ["mergeParty", new JObject { ["id"] = party.Id, ["updates"] = updates }];

    JObject Describe(Party party, Uri server) =>
        new()
        {
            ["id"] = party.Id,
            ["name"] = party.Name,
            ["avatar"] = AvatarOf(party, server),
            ["created_at"] = party.Created.ToString("O"),
            ["party_users"] = DescribeMembers(party, server),
            ["features_valid_until"] = SecondsLeft(party),
        };

    JArray DescribeMembers(Party party, Uri server) =>
        new(
            party.Members.Select(member => new JObject
            {
                ["id"] = member.Id,
                ["member_type"] = member.Rank,
                ["user"] = State.Accounts.Find(member.Player) is { } player ? State.Features.Card(player, server) : null,
            })
        );

    static string AvatarOf(Party party, Uri server) =>
        party.Avatar is null ? "q:default" : new Uri(server, $"parties/{party.Id}/pictures/{party.Pictures}.jpg").AbsoluteUri;

    sealed class Founder
    {
        public bool HasFounded { get; set; }
    }
}
