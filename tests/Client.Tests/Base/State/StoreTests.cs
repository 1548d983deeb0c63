using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.SharedReducers;

namespace Quorzel.Client.Tests.Store;

public class StoreTests : IDisposable
{
    readonly ClientHost host = new();
    readonly List<string> diary = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_dispatch_inside_a_subscriber_costs_no_other_its_update()
    {
        var dispatched = false;
        SettingsReducer.On(Place("first"), state =>
        {
            if (state.GetState<SettingsState>().gameVolume != 0.5f || dispatched)
                return;
            dispatched = true;
            UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.SetCurrentTab("Clubs"));
        });
        SettingsReducer.On(Place("second"), state => diary.Add($"{state.GetState<SettingsState>().gameVolume}"));
        diary.Clear();

        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateGameSettings(0.5f));
        Assert.Equal(["0.5"], diary);
    }

    [Fact]
    public void A_module_of_typed_actions_is_told_by_name_of_untyped_ones_only()
    {
        GameListReducer.On(Place("lobby"), _ => diary.Add("called"));
        diary.Clear();
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameName, "Dama");
        Assert.Empty(diary);
        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.SetCurrentTab("Home"));
        Assert.Single(diary);
    }

    [Fact]
    public void Nobody_is_called_back_while_the_screen_changes_and_active_ones_are_afterwards()
    {
        var hidden = Place("hidden");
        hidden.Object.SetActive(false);
        UniduxWrapper.Dispatch(SharedReducer.ActionType.SetSceneManagerLoadingState, true);
        GlobalReducer.On(Place("shown"), _ => diary.Add("shown"));
        GlobalReducer.On(hidden, _ => diary.Add("hidden"));
        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.SetCurrentTab("Home"));
        Assert.Empty(diary);

        UniduxWrapper.Dispatch(SharedReducer.ActionType.SetSceneManagerLoadingState, false);
        UniduxWrapper.ForceUpdateAll();
        Assert.Equal(["shown"], diary);
    }

    [Fact]
    public void A_field_is_followed_until_its_watcher_is_disabled()
    {
        var watcher = Place("watcher");
        UniduxWrapper.SubscribeToField(
            watcher,
            state => state.GetState<GameListState>().gameName,
            name => diary.Add(name!),
            skipInitialTrigger: true
        );
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameName, "Dama");
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameName, "Dama");
        UniduxWrapper.Dispatch(GameListReducer.ActionType.SetGamePassword, "secret");
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameName, "Chess");
        watcher.Object.SetActive(false);
        watcher.Object.SetActive(true);
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameName, "Ludo");
        Assert.Equal(["Dama", "Chess"], diary);
        Assert.Equal(0, UniduxWrapper.StateSubject.ListenerCount);
    }

    [Fact]
    public void Follow_hears_actions_of_both_kinds_until_its_component_is_disabled()
    {
        var follower = Place("follower");
        var before = (UniduxWrapper.StateSubject.ListenerCount, UniduxWrapper.Subject.ListenerCount);
        UniduxWrapper.Follow(follower, state => state.GetState<GameListState>().gameName, name => diary.Add(name ?? "none"));
        UniduxWrapper.Follow(follower, state => state.GetState<FriendsState>().RequestsCount, count => diary.Add($"{count}"));
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameName, "Dama");
        UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.UpdateRequestsCount(3));
        UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.UpdateRequestsCount(3));
        follower.Object.SetActive(false);
        UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.UpdateRequestsCount(4));
        Assert.Equal(["none", "0", "Dama", "3"], diary);
        Assert.Equal(before, (UniduxWrapper.StateSubject.ListenerCount, UniduxWrapper.Subject.ListenerCount));
    }

    /// <summary>Many reducers add to a list in place, and a callback may dispatch what it follows.</summary>
    [Fact]
    public void Follow_hears_of_a_list_changed_in_place_and_never_calls_itself_forever()
    {
        var club = new Group { group_users = [] };
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(club));
        UniduxWrapper.Follow(
            Place("members"),
            state => state.GetState<ClubsState>().currentGroup?.group_users,
            members =>
            {
                diary.Add($"{members?.Count}");
                UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateOnlineMembersCount(1));
            }
        );
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.AddGroupUser(new()));
        Assert.Equal(["0", "1"], diary);
    }

    [Fact]
    public void Follow_can_wait_for_another_list()
    {
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(new() { group_users = [] }));
        UniduxWrapper.Follow(
            Place("members"),
            state => state.GetState<ClubsState>().currentGroup?.group_users,
            members => diary.Add($"{members?.Count}"),
            onlyNew: true
        );
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateOnlineMembersCount(1));
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(new() { group_users = [] }));
        Assert.Equal(["0", "0"], diary);
    }

    [Fact]
    public void A_subscriber_that_fails_or_dies_disturbs_no_other()
    {
        host.ExpectError("boom");
        var dying = Place("dying");
        GlobalReducer.On(Place("failing"), state =>
        {
            if (state.GetState<GlobalState>().currentTab != "Home")
                return;
            dying.Object.DestroyNow();
            throw new InvalidOperationException("boom");
        });
        GlobalReducer.On(dying, _ => diary.Add("dying"));
        GlobalReducer.On(Place("healthy"), _ => diary.Add("healthy"));
        diary.Clear();
        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.SetCurrentTab("Home"));
        Assert.Equal(["healthy"], diary);
    }

    [Fact]
    public void After_the_end_nothing_is_dispatched()
    {
        Scenes.Place(new SceneObject { Components = { new UniduxWrapper() } });
        host.Frames();
        host.Engine.Quit();
        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.SetCurrentTab("Home"));
        Assert.Null(UniduxWrapper.State.GetState<GlobalState>().currentTab);
    }

    [Fact]
    public void Typed_payloads_of_another_class_clear_the_field()
    {
        var list = UniduxWrapper.State.GetState<GameListState>();
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameList, new PublicListGame[1]);
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameList, new object());
        Assert.Null(list.games);

        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGoToGame, JObject.Parse("{\"gameID\":12}"));
        Assert.Equal((12L, (bool?)null), (list.goToGame, list.isRecording));
    }

    static Watcher Place(string name) => Scenes.Place(new SceneObject(name) { Components = { new Watcher() } }).Get<Watcher>()!;

    [Fact]
    public void An_action_that_no_reducer_takes_is_written_down()
    {
        void Listen(LogLine line) => diary.Add(line.Text);
        Log.Written += Listen;
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameName, "Dama");
        UniduxWrapper.Dispatch(DayOfWeek.Friday, "Dama");
        Log.Written -= Listen;
        Assert.Equal(["No reducer takes System.DayOfWeek.Friday: is it registered?"], diary);
    }

    sealed class Watcher : Component;
}
