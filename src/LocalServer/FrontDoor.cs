using System.Net.WebSockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Control;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Log;
using Quorzel.LocalServer.Sockets;

namespace Quorzel.LocalServer;

/// <summary>Takes in every request and socket, and sends each to those who answer it.</summary>
sealed class FrontDoor
{
    public const string TelemetryPath = "telemetry";
    const string PlayersPath = "mux";

    readonly ServerState state;
    readonly RouteTable routes = new();
    readonly CallTable calls = new();

    public FrontDoor(LocalServerOptions options)
    {
        Log = new(isKept: options.IsWatched);
        state = new ServerState(options, Log);
        Control = new ServerControl(state);

        new AccountRequests(state).AddTo(routes, calls);
        PictureRequests.AddTo(routes);
        if (options.IsWatched)
            new ControlRequests(Control).AddTo(routes);
        state.Features.AddTo(routes, calls);
    }

    public TimeProvider Time => state.Time;

    public TrafficLog Log { get; }

    public ServerControl Control { get; }

    public string PatchKey => Convert.ToBase64String(state.PatchKey.ExportSubjectPublicKeyInfo());

    public void AddTo(WebApplication application)
    {
        application.Use(
            (context, next) =>
            {
                if (context.Features.Get<IHttpUpgradeFeature>() is { } upgrade)
                    context.Features.Set<IHttpUpgradeFeature>(new SilenceableUpgrade(upgrade, state.Players.Silence));
                return next(context);
            }
        );
        application.UseWebSockets();
        application.Run(Serve);
    }

    /// <summary>Ends what still waits for an answer.</summary>
    public Task Close() => state.Closing.CancelAsync();

    /// <summary>To be called once nobody can come in any more.</summary>
    public void Lock() => state.Close();

    async Task Serve(HttpContext context)
    {
        using var ending = CancellationTokenSource.CreateLinkedTokenSource(state.Closing.Token, context.RequestAborted);
        var exchange = new Exchange();
        try
        {
            var request = await ApiRequest.Read(context);
            var answer = state.Run(() => Answer(request, exchange));
            var wait = answer.Late + state.Options.AnswerDelay ?? Timeout.InfiniteTimeSpan;

            // An answer that is late by a fault holds up nothing else.
            if (answer.ComesAfterPushes || answer.Late != TimeSpan.Zero)
                exchange.LetFramesGo();
            if (wait != TimeSpan.Zero)
                await Task.Delay(wait, state.Time, ending.Token);
            if (answer.ComesAfterPushes)
                await exchange.FramesArrive(ending.Token);

            context.Response.Headers.Date = state.Time.GetUtcNow().ToString("r");
            if (answer.Status == StatusCodes.Status101SwitchingProtocols)
                await ServeSocket(context, request, ending.Token);
            else
                await answer.Write(context.Response, ending.Token);
            await exchange.AnswerArrives(context.Response, ending.Token);
        }
        catch (OperationCanceledException)
        {
            context.Abort();
        }
        finally
        {
            exchange.LetFramesGo();
        }
    }

    ApiAnswer Answer(ApiRequest request, Exchange exchange)
    {
        exchange.Player = request.Player = state.Accounts.FindBySession(request.Session);
        state.Exchange = exchange;
        var plan = Control.Take(request.Path);
        var answer = plan is { Status: { } status } ? ApiAnswer.Text(status, plan.Body, "application/json") : UsualAnswer(request);
        state.Exchange = null;
        if (plan is not null)
            answer = answer with { Late = plan.Never ? null : answer.Late + plan.Late };

        Log.Add(
            new(
                TrafficKind.Request,
                request.Player?.Id ?? 0,
                $"{request.Method} {request.Path}",
                answer.Late is null ? 0 : answer.Status,
                Secrets.Hide(request.Body)
            )
        );
        return answer;
    }

    ApiAnswer UsualAnswer(ApiRequest request)
    {
        if (request.IsSocket)
        {
            var known =
                request.Path == TelemetryPath
                || routes.SocketAt(request.Path) is not null
                || request.Path.StartsWith(PlayersPath, StringComparison.Ordinal);
            return known ? ApiAnswer.Socket : ApiAnswer.NotFound;
        }
        try
        {
            return routes.Answer(request);
        }
        catch (Exception error)
        {
            Log.AddFailure(error);
            return ApiAnswer.Refused(StatusCodes.Status500InternalServerError, error.Message);
        }
    }

    async Task ServeSocket(HttpContext context, ApiRequest request, CancellationToken stop)
    {
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        if (request.Path == TelemetryPath)
            await ServeTelemetry(socket, stop);
        else if (routes.SocketAt(request.Path) is { } serve)
            await serve(socket, stop);
        else
            await new PlayerConnection(socket, request.Server, state, calls).Serve(stop);
    }

    async Task ServeTelemetry(WebSocket socket, CancellationToken stop)
    {
        while (await Frames.ReceiveText(socket, stop) is { } text)
        {
            var telemetry = Json.TryParse(text) as JObject;
            Log.Add(new(TrafficKind.Telemetry, 0, (string?)telemetry?["_event"] ?? "", 0, Secrets.Hide(telemetry)));
        }
    }
}
