using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Sockets;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Features;

// Tables that only members come to, and guests who may play.
sealed partial class Clubs
{
    void AddTables(CallTable calls) =>
        calls.Add(
            "engine",
            "public_games",
            call =>
            {
                var club = Find($"{AskedAbout(call)}");
                var hasResidents = club?.Members.Exists(member => member.Player < Account.FirstPlayer) == true;
                call.Reply(
                    "updateGameList",
                    new JArray(
                        (
                            club is null ? [] : State.Tables.ClubTables(club.Id, hasResidents ? club.Game : null, call.Connection.Server)
                        ).Select(table => table.DescribeForList())
                    )
                );
            },
            when: call => AskedAbout(call) is not null
        );

    static JToken? AskedAbout(SocketCall call) => ((call.Argument(2) as JObject)?["filters"] as JObject)?["group"];

    public bool MayPlay(Account player, long id) =>
        Find($"{id}") is { } club
        && (club.MemberOf(player.Id) is not null || (club.GuestsPlay && club.Guests.Exists(guest => guest.Player == player.Id)));

    /// <summary>Says in the chat of its club that a table is open.</summary>
    public void Announce(Table table, Account player) =>
        State
            .Features.Get<Chat>()
            .Note(
                $"k_{table.Setup.Club}",
                player.Id,
                "bubble",
                new()
                {
                    ["game_data"] = new JObject
                    {
                        ["id"] = table.Id,
                        ["game_module"] = table.Module,
                        ["no_leaving"] = table.Setup.IsPunishable,
                        ["game_speed"] = table.Setup.PlayTimeout,
                        ["voice_chat"] = table.Setup.HasVoiceChat,
                        ["public_chat"] = table.Setup.HasFreeChat,
                    },
                }
            );
}
