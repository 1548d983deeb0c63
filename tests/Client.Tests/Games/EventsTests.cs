namespace Quorzel.Client.Tests.Games;

public class EventsTests : TableStage
{
    readonly List<string> called = [];

    void A() => called.Add("a");

    void B() => called.Add("b");

    void C() => called.Add("c");

    string Called(params string[] events)
    {
        called.Clear();
        GameEventManager.instance!.TriggerEvents(events, false);
        return string.Concat(called);
    }

    [Fact]
    public void Each_listener_is_called_once_where_it_comes_first()
    {
        GameEventManager.On("one", A);
        GameEventManager.On("one", B);
        GameEventManager.On(["two", "two"], B);
        GameEventManager.On("two", C);
        Assert.Equal("abc", Called("one", "none", "two"));
        Assert.Equal("bca", Called("two", "one"));
        GameEventManager.RemoveListener("two", B);
        Assert.Equal("bc", Called("two"));
        GameEventManager.RemoveListener("two", B);
        Assert.Equal("c", Called("two"));
    }

    [Fact]
    public void A_round_goes_on_with_those_who_were_there_and_still_live()
    {
        var widget = new Widget();
        Scenes.Place(new SceneObject("Widget") { Components = { widget } });
        GameEventManager.On("one", () => GameEventManager.RemoveListener("one", A));
        GameEventManager.On("one", () => widget.Object.DestroyNow());
        GameEventManager.On("one", A);
        GameEventManager.On("one", widget.Change);
        Assert.Equal("a", Called("one"));
        Assert.Equal(0, widget.Changes);
        Assert.Equal("", Called("one"));
    }

    [Fact]
    public void The_newest_bus_has_listeners_of_its_own()
    {
        GameEventManager.On("one", A);
        var screen = Scenes.Place(new SceneObject("InGame") { Components = { new GameEventManager() } });
        Assert.Equal("", Called("one"));
        screen.DestroyNow();
        Assert.Equal("a", Called("one"));
    }

    [Fact]
    public void A_whole_state_reaches_every_widget_and_is_told_from_a_redraw()
    {
        Open(""" "round":1 """);
        var (all, round) = (new Follower("change:gs"), new Follower("change:gs:round"));
        Scenes.Place(new SceneObject("Widgets") { Components = { all, round } });
        GameEventManager.TriggerEvent("change:gs");
        Apply("round = 2");
        Open(""" "round":2 """);
        Assert.Equal(["restored", "changed", "restored"], all.Told);
        Assert.Equal(["restored", "changed", "restored"], round.Told);
    }

    sealed class Follower(string followed) : StateWidget
    {
        public List<string> Told { get; } = [];

        protected override string[] events => [followed];

        public override void Change() => Told.Add("changed");

        protected override void Restore() => Told.Add("restored");
    }

    sealed class Widget : Component
    {
        public int Changes { get; private set; }

        public void Change() => Changes++;
    }
}
