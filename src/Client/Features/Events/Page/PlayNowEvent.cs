using Quorzel.Models;

[assembly: Quorzel.Entry<Quorzel.PlayNowEvent>]

namespace Quorzel;

/// <summary>The event that is on in the game that is about to be played. The one known from before stands there until the answer.</summary>
sealed class PlayNowEvent : PlayNowPanel
{
    MinGameEvent? banner;
    GameEventBox? box;

    public override string Key => "Event";

    public override bool IsOffered => banner is not null;

    public override SceneObject Build()
    {
        var card = GameEventBox.Build();
        box = card.Get<GameEventBox>();
        box!.RenderEventBox(banner!, "PlayNowPopup");
        return card;
    }

    protected override void WhenEnabled()
    {
        if (SignedIn.Settings is not { enable_game_event_banner_inside_game_popup: true })
            return;
        var game = UniduxWrapper.State.GetState<GameListState>().gameName;
        if (UniduxWrapper.State.GetState<GameEventState>().PlayNowPopupEventBanner is { } known && known.game_module == game)
            Show(known);
        GameEventActions.GetGameEventsList(events =>
        {
            var found = events.game_events?.Find(candidate =>
                candidate is { home_page_event: true, finished: false } && !string.IsNullOrEmpty(game) && candidate.game_module == game
            );
            UniduxWrapper.Dispatch(GameEventReducer.ActionCreator.UpdatePlayNowPopupEvent(found));
            if (this != null)
                Show(found);
        });
    }

    void Show(MinGameEvent? found)
    {
        banner = found;
        if (found is not null)
            box.OrNull()?.RenderEventBox(found, "PlayNowPopup");
        Refresh();
    }
}
