using System.Security.Cryptography;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Sockets;

[assembly: Feature<Parties>]

namespace Quorzel.LocalServer.Features;

/// <summary>A few friends and their chat, in which each change leaves a line. Whoever has the link may join.</summary>
sealed class Parties : Feature
{
    const int Room = 8;
    const string Picture = "data:image/jpeg;base64,";

    PartyRegister Register => FileOf<PartyRegister>("all");

    public override JObject Constants(Uri server) => new() { ["parties_games_modules"] = new JArray("Vavader", "Ludo"), ["party_max_size"] = Room, ["party_avatar_max_file_size"] = 2048 };

    public override JObject Settings(ApiRequest visit) => new() { ["parties_enabled"] = true };

    public override IEnumerable<long>? MembersOf(string channel) =>
        !channel.StartsWith("p_", StringComparison.Ordinal) ? null : Find(channel[2..])?.Members.Select(member => member.Player) ?? [];

    public override void AddCalls(CallTable calls) => calls.Add("web", "fetch_user_parties", call => TellAll(call.Connection.Player!.Id));

    public override void AddRequests(RouteTable requests)
    {
        requests.Add("POST", "parties", Create);
        requests.Add("POST", "parties/{}", request => Find(request.PathValues[0]) is { } party && MayLook(request, party) ? ApiAnswer.Ok(new JObject { ["party"] = Describe(party, request.Server) }) : Refused);
        requests.Add("PUT", "parties/{}", request => ForCreator(request, party =>
        {
            party.Name = (string?)request.Body["party"]?["name"] is { Length: > 0 } name ? name : party.Name;
            party.Avatar = (string?)request.Body["party"]?["avatar"] ?? party.Avatar;
            Tell(party, server => new() { ["name"] = party.Name, ["avatar"] = AvatarOf(party, server) });
            Note(party, request.Player!, "rename");
        }));
        requests.Add("DELETE", "parties/{}", request => ForCreator(request, party =>
        {
            Register.Parties.Remove(party);
            foreach (var member in party.Members) State.Players.Tell(member.Player, "deleteParty", party.Id);
        }));
        requests.AddOpen("GET", "parties/{}/avatar.jpg", request => Find(request.PathValues[0])?.Avatar is { } avatar && avatar.StartsWith(Picture, StringComparison.Ordinal)
            ? new ApiAnswer(200, Convert.FromBase64String(avatar[Picture.Length..]), "image/jpeg")
            : ApiAnswer.NotFound);
        requests.Add("POST", "party_users", Join);
        requests.Add("PUT", "party_users/{}", request => ForMember(request, (party, me, member) => me.Rank == "creator" && member != me && (string?)request.Body["member_type"] is "admin" or "member", (_, member) => member.Rank = (string)request.Body["member_type"]!));
        requests.Add("DELETE", "party_users/{}", request => ForMember(request, (_, me, member) => member.Rank != "creator" && (member == me || me.Rank != "member"), (party, member) =>
        {
            Note(party, request.Player!, member.Player == request.Player!.Id ? "leave" : "remove", member.Player);
            party.Members.Remove(member);
            State.Players.Tell(member.Player, "deleteParty", party.Id);
        }));
        requests.Add("GET", "party_join_requests/{}/invitation_link", request => MyParty(request) is { } party ? ApiAnswer.Ok(new JObject { ["invitation_link"] = LinkOf(party) }) : Refused);
        requests.Add("POST", "party_join_requests/{}/invite", request =>
        {
            if (MyParty(request) is not { } party) return Refused;
            foreach (var id in request.Body["ids"] ?? new JArray())
                State.Features.Get<Notifications>().Send((long)id, request.Player!, "party", $"يدعوك {request.Player!.Login} إلى جلسة {party.Name}", $"{request.Player.Login} invites you to the party {party.Name}", LinkOf(party));
            return ApiAnswer.Ok(new JObject());
        });
    }

    static ApiAnswer Refused => ApiAnswer.Refused(403, "You can't do that in this party.");

    Party? Find(string? id) => Register.Parties.Find(party => $"{party.Id}" == id);

    Party? MyParty(ApiRequest request) => Find(request.PathValues[0]) is { } party && party.MemberOf(request.Player!.Id) is not null ? party : null;

    static bool MayLook(ApiRequest request, Party party) => party.MemberOf(request.Player!.Id) is not null || (string?)request.Body["join_code"] == party.Code;

    static string LinkOf(Party party) => $"quorzel://parties/{party.Id}/join?code={party.Code}";

    ApiAnswer Create(ApiRequest request)
    {
        if ((string?)request.Body["party"]?["name"] is not { Length: > 0 } name) return ApiAnswer.Refused(422, "A party needs a name.");
        var party = new Party { Id = ++Register.LastId, Name = name, Avatar = (string?)request.Body["party"]!["avatar"], Code = RandomNumberGenerator.GetHexString(12, lowercase: true), Created = State.Time.GetUtcNow() };
        party.Members.Add(new() { Id = ++Register.LastId, Player = request.Player!.Id, Rank = "creator" });
        Register.Parties.Add(party);
        Save(Register);
        return ApiAnswer.Ok(new JObject { ["party"] = Describe(party, request.Server) });
    }

    ApiAnswer Join(ApiRequest request)
    {
        var player = request.Player!;
        if (Find($"{request.Body["group_id"]}") is not { } party || !MayLook(request, party) || party.Members.Count >= Room) return Refused;
        if (party.MemberOf(player.Id) is null)
        {
            party.Members.Add(new() { Id = ++Register.LastId, Player = player.Id });
            Save(Register);
            TellMembers(party);
            TellAll(player.Id);
            Note(party, player, "join");
        }
        return ApiAnswer.Ok(new JObject { ["group"] = Describe(party, request.Server) });
    }

    ApiAnswer ForCreator(ApiRequest request, Action<Party> change)
    {
        if (MyParty(request) is not { } party || party.MemberOf(request.Player!.Id)!.Rank != "creator") return Refused;
        change(party);
        Save(Register);
        return ApiAnswer.Ok(new JObject());
    }

    ApiAnswer ForMember(ApiRequest request, Func<Party, PartyMember, PartyMember, bool> may, Action<Party, PartyMember> change)
    {
        if (Find($"{request.Body["group_id"]}") is not { } party || party.MemberOf(request.Player!.Id) is not { } me
            || party.Members.Find(member => $"{member.Id}" == request.PathValues[0]) is not { } member || !may(party, me, member)) return Refused;
        change(party, member);
        Save(Register);
        TellMembers(party);
        return ApiAnswer.Ok(new JObject());
    }

    void Note(Party party, Account by, string action, long? target = null)
    {
        var log = new JObject { ["actor"] = by.Login, ["action"] = action };
        if (target is { } id && id != by.Id) log["target"] = State.Accounts.Find(id)?.Login;
        State.Features.Get<Chat>().Note($"p_{party.Id}", by.Id, "party_log", new() { ["party_log"] = log });
    }

    void TellAll(long player) => State.Players.Tell(player, server => ["updatePartiesList", new JObject
    {
        ["parties"] = new JObject(Register.Parties.Where(party => party.MemberOf(player) is not null).Select(party => new JProperty($"{party.Id}", Describe(party, server)))),
    }]);

    void TellMembers(Party party) => Tell(party, server => new() { ["party_users"] = DescribeMembers(party, server) });

    void Tell(Party party, Func<Uri, JObject> updates)
    {
        foreach (var member in party.Members) State.Players.Tell(member.Player, server => ["mergeParty", new JObject { ["id"] = party.Id, ["updates"] = updates(server) }]);
    }

    JObject Describe(Party party, Uri server) => new()
    {
        ["id"] = party.Id, ["name"] = party.Name, ["avatar"] = AvatarOf(party, server), ["created_at"] = party.Created.ToString("O"), ["party_users"] = DescribeMembers(party, server),
    };

    JArray DescribeMembers(Party party, Uri server) => new(party.Members.Select(member => new JObject
    {
        ["id"] = member.Id, ["member_type"] = member.Rank, ["user"] = State.Accounts.Find(member.Player) is { } player ? State.Features.Card(player, server) : null,
    }));

    static string? AvatarOf(Party party, Uri server) => party.Avatar is null ? null : new Uri(server, $"parties/{party.Id}/avatar.jpg").AbsoluteUri;

    sealed class PartyRegister
    {
        public long LastId { get; set; }
        public List<Party> Parties { get; set; } = [];
    }

    sealed class Party
    {
        public long Id { get; set; }
        public string Name { get; set; } = "";
        /// <summary>As the client sent it.</summary>
        public string? Avatar { get; set; }
        /// <summary>Lets in whoever was given the link.</summary>
        public string Code { get; set; } = "";
        public DateTimeOffset Created { get; set; }
        public List<PartyMember> Members { get; set; } = [];

        public PartyMember? MemberOf(long player) => Members.Find(member => member.Player == player);
    }

    sealed class PartyMember
    {
        public long Id { get; set; }
        public long Player { get; set; }
        public string Rank { get; set; } = "member";
    }
}
