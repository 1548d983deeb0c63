using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The arena that the player is in: who has joined, who is still in, and in the end who has won what.</summary>
sealed class JoinedArenaPage : ArenaPage
{
    const string Leaving = "leave_arena_confirmation";

    /// <summary>What the page shows.</summary>
    enum Content
    {
        None,
        JoinedPlayers,
        ActiveGamePlayers,
        Results,
    }

    readonly List<ArenaPlayersGroup> arenaPlayersGroups = [];
    Content currentActivePage;
    ArenaGame? arenaGame;

    public required SceneObject playerGroups { get; init; }
    public required ScrollView scrollView { get; init; }
    public required GenericButton button { get; init; }
    public required LocalizedText buttonText { get; init; }
    public required SceneObject loadingIndicator { get; init; }

    public static SceneObject Build()
    {
        var (groups, button, loading) = (
            new ScrollingColumn("Players"),
            new GenericButton("ArenaButton")
            {
                Radius = Theme.Radius.Panel,
                Type = Theme.Headline2,
                Height = Theme.ButtonHeight.Large,
                Term = "zirovav.leave_arena",
            },
            new LoadingStar { Object = { ActiveSelf = false } }
        );
        groups.Children.Add(loading);
        var page = new JoinedArenaPage
        {
            playerGroups = groups.Children[0],
            scrollView = groups.Object.Get<ScrollView>()!,
            button = button,
            buttonText = button.Object.GetInChildren<LocalizedText>(includeInactive: true)!,
            loadingIndicator = loading,
        };
        button.Component.OnClick(page.OnButtonClick);
        return page.Frame("JoinedArenaPage", groups, button);
    }

    /// <param name="activeArenaId">Of the arena that is played.</param>
    /// <param name="arena">What the list tells of it, until the answer.</param>
    public void LoadPageContent(long activeArenaId, Arena? arena = null)
    {
        ResetPage();
        Column.Padding = BelowCard(ArenaListItem.FullHeight);
        loadingIndicator.SetActive(true);
        button.Object.SetActive(false);
        ZirovavArena.Instance?.ShowCard(arena, isCompact: false);
        Load(activeArenaId, LoadPageContent, ZirovavArena.UpdateActiveArenaGame).Forget();
    }

    public void LoadPageContent(ArenaGame game)
    {
        var isAnother = arenaGame?.id != game.id;
        arenaGame = game;
        loadingIndicator.SetActive(false);
        var content = game.state switch
        {
            "new" => Content.JoinedPlayers,
            "running" => Content.ActiveGamePlayers,
            "finished" => Content.Results,
            _ => Content.None,
        };
        if (content == Content.None)
            return;
        if (content != Content.JoinedPlayers)
            PopupsScheduler.Dismiss(Leaving);
        var isNew = isAnother || content != currentActivePage;
        // Who is out may join again.
        if (ZirovavArena.IsLocalPlayerFinished())
            game.joined = false;
        ZirovavArena
            .Instance?.ShowCard(game, isCompact: content == Content.Results)
            .SetOnClickAction(static card =>
                ZirovavArena.Instance?.TransitionToPage(ZirovavArena.Page.ArenaDetailsPage, card.arenaDetails)
            );
        if (isNew)
        {
            ResetPage();
            currentActivePage = content;
            Column.Padding = BelowCard(content == Content.Results ? ArenaListItem.CompactHeight : ArenaListItem.FullHeight);
        }
        if (content == Content.JoinedPlayers)
            RenderJoinedPlayers(game, isNew);
        else if (content == Content.ActiveGamePlayers)
            RenderActiveGamePlayers(game.players, isNew);
        else if (isNew)
            RenderResults(game);
        UpdateButton(game);
    }

    public override void OnPageExited()
    {
        base.OnPageExited();
        arenaGame = null;
    }

    protected override void WhenEnabled()
    {
        Listen(ZirovavArena.OnArenaGameUpdated, OnArenaUpdated);
        // What has happened while the page was kept.
        if (arenaGame is not null && !IsLoading && ZirovavArena.ArenaGame is { } present)
            LoadPageContent(present);
    }

    bool CanPlay => arenaGame?.game_id is not null && !ZirovavArena.IsLocalPlayerFinished();

    void OnArenaUpdated(ArenaGame game)
    {
        if (!IsLoading)
            LoadPageContent(game);
    }

    void ResetPage()
    {
        currentActivePage = Content.None;
        DestroyPlayerGroups();
        scrollView.VerticalPosition = 1;
    }

    void DestroyPlayerGroups()
    {
        playerGroups.DestroyChildrenNow();
        arenaPlayersGroups.Clear();
    }

    void RenderJoinedPlayers(ArenaGame game, bool fadeIn)
    {
        if (arenaPlayersGroups.Count == 0)
            AddGroup().SetTitle(I18n.T("zirovav.joined_players"));
        arenaPlayersGroups[0].RenderJoinedPlayers(game.players, fadeIn, game.num_players - game.players.Count);
    }

    void RenderActiveGamePlayers(List<ArenaUser> users, bool fadeIn)
    {
        DestroyPlayerGroups();
        AddGroup().RenderActiveGamePlayers(I18n.T("zirovav.players"), users.Where(user => user.state != PlayerState.finished), 0, fadeIn);
        if (users.Exists(user => user.state == PlayerState.finished))
            AddGroup()
                .RenderActiveGamePlayers(
                    I18n.T("zirovav.eliminated_players"),
                    users.Where(user => user.state == PlayerState.finished),
                    1,
                    fadeIn
                );
    }

    /// <summary>By the scores of the last round. Who has the same keeps the server's order.</summary>
    void RenderResults(ArenaGame game)
    {
        var ranked = game.players.OrderByDescending(user => game.previous_round_scores.GetValueOrDefault(user.id)).ToList();
        foreach (var (i, category) in (game.arena_reward_bundles_categories ?? []).Index())
        {
            var group = AddGroup();
            foreach (var range in category.reward_bundle_ranges ?? [])
                group.RenderWinners(
                    I18n.T(category.name ?? ""),
                    range.min_rank,
                    ranked.Skip(range.min_rank - 1).Take(range.max_rank - range.min_rank + 1),
                    game,
                    i
                );
            group.FadeInContent(i);
        }
    }

    ArenaPlayersGroup AddGroup()
    {
        var group = ArenaPlayersGroup.Build();
        playerGroups.Children.Add(group);
        arenaPlayersGroups.Add(group.Get<ArenaPlayersGroup>()!);
        return arenaPlayersGroups[^1];
    }

    void UpdateButton(ArenaGame game)
    {
        (buttonText.Term, button.Surface) =
            game.state == "new" ? ("zirovav.leave_arena", Theme.Buttons.Red)
            : game.state == "running" && CanPlay ? ("zirovav.go_to_game", Theme.Buttons.Play)
            : ("zirovav.join_another_arena", Theme.Buttons.Green);
        button.Object.SetActive(true);
    }

    void OnButtonClick()
    {
        if (currentActivePage == Content.ActiveGamePlayers && CanPlay)
            GamesHelper.RedirectToGame(arenaGame!.game_id!.Value, recording: false);
        else if (currentActivePage == Content.JoinedPlayers)
            LeaveArena();
        else
            ZirovavArena.Instance?.UseBackButtonEvent(backToList: true);
    }

    /// <summary>The page stays as it is until the server says that the player is out.</summary>
    void LeaveArena()
    {
        var left = arenaGame!.active_arena_id;
        var question = Confirmation.Of(
            Leaving,
            I18n.T("zirovav.are_you_sure"),
            I18n.T("zirovav.leave_arena_message"),
            ("confirm", () => Zirovav.Actions.LeaveArena(left).Forget()),
            ("cancel", null)
        );
        question.Destroys = true;
        question.CloseBackground = question.CloseButton = false;
        PopupsScheduler.Show(question);
    }
}
