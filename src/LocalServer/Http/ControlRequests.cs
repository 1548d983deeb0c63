using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Control;

namespace Quorzel.LocalServer.Http;

/// <summary>The controls for other processes on this machine.</summary>
sealed class ControlRequests(ServerControl control)
{
    public void AddTo(RouteTable routes)
    {
        Add(routes, "control/push", body => control.Push((JArray)body["frame"]!, (long?)body["player"]));
        Add(routes, "control/drop", body => control.Drop((long?)body["player"]));
        Add(routes, "control/silence", body => control.Silent = (bool?)body["on"] ?? true);
        Add(routes, "control/play_for_players", body => control.PlaysForPlayers = (bool?)body["on"] ?? true);
        Add(routes, "control/next", body => control.Plan(
                new((string)body["path"]!)
                {
                    Status = (int?)body["status"],
                    Body = body["body"] is JContainer json ? json.Text() : (string?)body["body"] ?? "",
                    Late = TimeSpan.FromMilliseconds((double?)body["late_ms"] ?? 0),
                    Never = (bool?)body["never"] ?? false,
                    Times = (int?)body["times"] ?? 1,
                }
            ));
        Add(routes, "control/reset", _ => control.Reset());
        routes.AddOpen("GET", "control/codes", request =>
            request.MayControl ? ApiAnswer.Ok(JObject.FromObject(control.Codes)) : ApiAnswer.NotFound
        );
    }

    static void Add(RouteTable routes, string path, Action<JObject> act) => routes.AddOpen("POST", path, request =>
        {
            if (!request.MayControl)
                return ApiAnswer.NotFound;
            act(request.Body);
            return ApiAnswer.Ok(new JObject());
        });
}
