using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Store.TokensLogRenderer>("Settings/TokensLog")]

namespace Quorzel.Store;

/// <summary>Where the player's tokens came from, and where they went.</summary>
sealed class TokensLogRenderer : Component, ITemplate
{
    public required ItemList<TokensLog, TokensLogRow> Rows { get; init; }
    public required ListState List { get; init; }

    public static SceneObject Build()
    {
        var rows = new ItemList<TokensLog, TokensLogRow>();
        var list = new ListView("Log", rows) { Empty = new NothingHere("log", "tokens_log.none"), Component = { IsLoading = true } };
        return new PopupSheet("TokensLog")
        {
            Components =
            {
                new TokensLogRenderer { Rows = rows, List = list.Component },
            },
            Frame =
            {
                Title = "settings.tokens_log",
                Back = { static () => PopupsScheduler.Dismiss("tokens_log") },
                Content = { list },
            },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            static state => state.GetState<SettingsState>().tokensLog,
            log =>
            {
                if (log is null)
                    return;
                List.IsLoading = false;
                // Two movements may be alike in all they tell.
                Rows.Data.Update(log, static entry => entry);
            }
        );

    protected override void WhenStarted() => QuorzelHandlers.HTTPRequestHandler("api/v3/users/tokens_log", "get", (_, response) =>
        {
            if (response is { StatusCode: 200 or 204 or 304 })
                UniduxWrapper.Dispatch(
                    SettingsReducer.ActionCreator.UpdateTokenLogs(Json.Read<TokensLogApi>(response.Text)?.tokens_log ?? [])
                );
            else
            {
                Log.Info($"FAILURE: {response?.StatusCode}");
                if (this != null)
                    List.IsLoading = false;
                QuorzelAPI.HandleErrors(response);
            }
        });
}

sealed class TokensLogApi
{
    public TokensLog[]? tokens_log;
}
