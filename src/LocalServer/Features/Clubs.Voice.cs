using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Http;

namespace Quorzel.LocalServer.Features;

// Who is in a club's voice room. The sound itself goes another way.
sealed partial class Clubs
{
    const int CreateRoom = 512;
    const int MostSpeakers = 4,
        CuriousResidents = 2;

    static readonly TimeSpan untilOthersListen = TimeSpan.FromSeconds(3),
        untilMissed = TimeSpan.FromSeconds(10);

    void AddVoice(RouteTable requests)
    {
        Add(requests, "GET", "/group_voice_platforms", (request, club) =>
            ApiAnswer.Ok(
                new JObject
                {
                    ["group_voice_platforms"] = new JArray(
                        club.Voice is { } room ? [Describe(room, request.Server)] : Array.Empty<JToken>()
                    ),
                }
            )
        );
        Add(
            requests,
            "POST",
            "/group_voice_platforms",
            (request, club) =>
            {
                if (club.Voice is not null)
                    return ApiAnswer.Refused(422, request.Say("الغرفة الصوتية مفتوحة بالفعل.", "The room is open already."));
                // Rooms of all clubs share one voice service.
                club.Voice = new() { Id = State.Files.NextNumber("voice_rooms", after: 5000), Creator = request.Player!.Id };
                LeaveOtherRooms(request.Player.Id);
                club.Voice.People.Add(
                    new()
                    {
                        Id = club.Next(),
                        Player = request.Player.Id,
                        Speaks = true,
                    }
                );
                TellPeople(club);
                BringListeners(club, club.Voice);
                return ApiAnswer.Ok(Describe(club.Voice, request.Server));
            },
            right: CreateRoom
        );
        Add(
            requests,
            "DELETE",
            "/group_voice_platforms/{}",
            (request, club) =>
            {
                if (club.Voice?.Creator != request.Player!.Id && !club.MemberOf(request.Player.Id)!.May(CreateRoom))
                    return NotAllowed(request);
                CloseRoom(club);
                return Done;
            },
            right: 0
        );
        AddToRoom(requests, "POST", "/group_voice_platform_users", Enter);
        AddToRoom(requests, "PUT", "/group_voice_platform_users/{}", (request, club, room) =>
        {
            if (room.People.Find(person => $"{person.Id}" == request.PathValues[1]) is { } person && person.Player == request.Player!.Id)
                person.RaisesHand = (bool?)request.Body["raised_hand"] ?? person.RaisesHand;
            TellPeople(club);
            return Done;
        });
        AddToRoom(requests, "DELETE", "/group_voice_platform_users/{}", (request, club, room) =>
        {
            if (room.People.Find(person => $"{person.Id}" == request.PathValues[1]) is not { } person)
                return Done;
            if (person.Player != request.Player!.Id && room.Creator != request.Player.Id)
                return NotAllowed(request);
            Silence(club, person.Player);
            if (person.Player != request.Player.Id)
                Notify(
                    request.Player,
                    club,
                    [person.Player],
                    $"أخرجك {request.Player.Login} من الغرفة الصوتية لنادي {club.Name}",
                    $"{request.Player.Login} has sent you out of the voice room of the club {club.Name}"
                );
            return Done;
        });
        AddInvitations(requests);
        requests.Add("POST", "support_issues/report_group_voice_platform_issue", request =>
            (string?)request.Body["description"] is { Length: > 0 } && request.Body["offender_id"] is not null
                ? Done
                : ApiAnswer.Refused(422, request.Say("لم تختر أحدًا.", "Nobody is reported."))
        );
    }

    void AddInvitations(RouteTable requests)
    {
        AddToRoom(requests, "GET", "/group_voice_platform_invitations", (_, _, room) => ApiAnswer.Ok(DescribeInvited(room)));
        AddToRoom(requests, "POST", "/group_voice_platform_invitations", (request, club, room) =>
        {
            if (room.Creator != request.Player!.Id)
                return NotAllowed(request);
            if (
                (long?)request.Body["user_id"] is { } invited
                && club.MemberOf(invited) is not null
                && !room.Invited.Exists(known => known.Player == invited)
            )
            {
                room.Invited.Add(new(club.Next(), invited));
                if (invited < Account.FirstPlayer)
                    State.After(State.Hurried(untilResidentAnswers), () => Speak(club, room, invited));
            }
            TellInvited(club, room);
            return Done;
        });
        AddToRoom(requests, "DELETE", "/group_voice_platform_invitations/{}", (request, club, room) =>
        {
            room.Invited.RemoveAll(invited =>
                $"{invited.Id}" == request.PathValues[1] && (invited.Player == request.Player!.Id || room.Creator == request.Player.Id)
            );
            TellInvited(club, room);
            return Done;
        });
    }

    void AddToRoom(RouteTable requests, string method, string path, Func<ApiRequest, Club, ClubRoom, ApiAnswer> answer) =>
        Add(requests, method, path, (request, club) => club.Voice is { } room ? answer(request, club, room) : ApiAnswer.NotFound, right: 0);

    /// <summary>Speakers come as invited.</summary>
    ApiAnswer Enter(ApiRequest request, Club club, ClubRoom room)
    {
        var player = request.Player!.Id;
        var speaks = (string?)request.Body["user_type"] == "speaker";
        if (
            speaks
            && (
                room.People.Count(person => person.Speaks) >= MostSpeakers
                || (player != room.Creator && room.Invited.RemoveAll(invited => invited.Player == player) == 0)
            )
        )
            return ApiAnswer.Refused(422, request.Say("لا يمكنك التحدث هنا الآن.", "You can't speak here now."));
        LeaveOtherRooms(player);
        room.People.Add(
            new()
            {
                Id = club.Next(),
                Player = player,
                Speaks = speaks,
            }
        );
        if (speaks)
            TellInvited(club, room);
        TellPeople(club);
        return Done;
    }

    /// <summary>Nobody is in two rooms, nor in one twice.</summary>
    void LeaveOtherRooms(long player)
    {
        foreach (var other in Standing.Where(other => other.Voice?.People.RemoveAll(person => person.Player == player) > 0))
            TellPeople(other);
    }

    /// <summary>Some who live in the club come to listen, and one of them has something to say.</summary>
    void BringListeners(Club club, ClubRoom room) => State.After(State.Hurried(untilOthersListen), () =>
        {
            if (club.Voice != room)
                return;
            foreach (
                var member in club
                    .Members.Where(member =>
                        member.Player < Account.FirstPlayer && !room.People.Exists(person => person.Player == member.Player)
                    )
                    .Take(CuriousResidents)
            )
                room.People.Add(
                    new()
                    {
                        Id = club.Next(),
                        Player = member.Player,
                        RaisesHand = room.People.Count == 1,
                    }
                );
            TellPeople(club);
            Save(Register);
        });

    void Speak(Club club, ClubRoom room, long player)
    {
        if (
            club.Voice != room
            || room.Invited.RemoveAll(invited => invited.Player == player) == 0
            || room.People.Count(person => person.Speaks) >= MostSpeakers
        )
            return;
        room.People.RemoveAll(person => person.Player == player);
        room.People.Add(
            new()
            {
                Id = club.Next(),
                Player = player,
                Speaks = true,
            }
        );
        TellInvited(club, room);
        TellPeople(club);
        Save(Register);
    }

    void CloseRoom(Club club)
    {
        foreach (var person in club.Voice?.People ?? [])
            State.Players.Tell(person.Player, "userLeftVoicePlatform", club.Voice!.Id);
        club.Voice = null;
        TellThere(club, "destroyGroupVoicePlatform", _ => new JObject());
    }

    public bool IsInVoiceRoom(long room, long player) =>
        Standing.Any(club => club.Voice is { } open && open.Id == room && open.People.Exists(person => person.Player == player));

    /// <summary>Takes a player out of the voice room, if he is in it. After the last one it closes.</summary>
    void Silence(Club club, long player)
    {
        if (club.Voice is not { } room || room.People.RemoveAll(person => person.Player == player) == 0)
            return;
        State.Players.Tell(player, "userLeftVoicePlatform", room.Id);
        if (room.People.TrueForAll(person => person.Player < Account.FirstPlayer))
            CloseRoom(club);
        else
            TellPeople(club);
    }

    /// <summary>The player's connection is gone. Unless he comes back soon, he has left.</summary>
    public void Miss(Account player) => State.After(untilMissed + State.Options.Patience, () =>
        {
            if (State.Players.Of(player.Id).Count > 0)
                return;
            foreach (var club in Standing)
                Silence(club, player.Id);
        });

    void TellPeople(Club club) =>
        TellThere(club, "updateGroupVoicePlatformUsers", server => new JObject
        {
            ["group_voice_platform_users"] = DescribePeople(club.Voice!, server),
        });

    void TellInvited(Club club, ClubRoom room) =>
        TellThere(club, "updateGroupVoicePlatformInvitations", _ => new JObject
        {
            ["group_voice_platform_invitations"] = DescribeInvited(room),
        });
}
