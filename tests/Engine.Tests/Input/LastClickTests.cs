/*
 * Plays quick series of presses, by mouse and by finger, and checks which of them reach a button
 * or a card. Press raises the press and the release with frames between them, while Add and
 * AddCard put targets where it points. Their listeners write to one list, clicks, so a test
 * compares both who was reached and in what order. A pause of 0.3 seconds ends a double click;
 * without it, two calls of Press count as quick.
 */
using System.Numerics;

namespace Quorzel.Engine.Tests;

public sealed class LastClickTests : IDisposable
{
    readonly TestHost host = new(400, 400) { RealPatience = 0 };
    readonly List<string> clicks = [];
    readonly SceneObject screen;
    long finger;

    public LastClickTests() => screen = Scenes.Place(new SceneObject("Screen") { Components = { new Canvas() } });

    public void Dispose() => host.Dispose();

    sealed class Card : Component, IWorldPressHandler
    {
        public required List<string> Clicks { get; init; }

        public void OnWorldPress() => Clicks.Add("card");
    }

    /// <summary>
    /// The box is 50 wide around window x 200 + x, so x = 60 covers 235 to 285. A box added later
    /// lies in front of earlier ones at the same place. The name is noted before clicked runs,
    /// since that listener is added second.
    /// </summary>
    SceneObject Add(string name, Action? clicked = null, float x = 0)
    {
        var box = new SceneObject(name)
        {
            Transform = { AnchoredPosition = new(x, 0), Size = new(50) },
            Components =
            {
                new Image(),
                new Button { Clicked = { () => clicks.Add(name) } },
            },
        };
        if (clicked is not null)
            box.Get<Button>()!.Clicked.AddListener(clicked);
        box.SetParent(screen, keepWorldPose: false);
        return box;
    }

    void AddCard() =>
        Scenes.Place(
            new SceneObject("Card")
            {
                Components =
                {
                    new BoxCollider { Size = new(50) },
                    new Card { Clicks = clicks },
                },
            }
        );

    /// <summary>At once, whatever lies there.</summary>
    void Press(bool byFinger, float x = 0)
    {
        host.Frames();
        var at = new Vector2(200 + x, 200);
        // Each touch gets a new number, and the release below must use the same one to end it.
        host.Window.Raise(byFinger ? new WindowEvent.TouchBegan(++finger, at) : new WindowEvent.MousePressed(0, at));
        host.Frames(2);
        host.Window.Raise(byFinger ? new WindowEvent.TouchEnded(finger, at) : new WindowEvent.MouseReleased(0, at));
        host.Frames(2);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_second_press_of_a_double_click_reaches_neither_what_lay_below_nor_what_has_come_up(bool byFinger)
    {
        AddCard();
        Add("below");
        SceneObject? button = null;
        // The variable is declared before the call because the listener needs the object that Add
        // has yet to return.
        button = Add("leaving", () => button!.Destroy());
        Press(byFinger);
        Press(byFinger);
        // The second press falls on "below", bare now that "leaving" is gone, and must not be
        // noted; the card stays silent too.
        Assert.Equal(["card", "leaving"], clicks);
        host.Seconds(0.3);
        Press(byFinger);
        Assert.Equal(["card", "leaving", "card", "below"], clicks);

        clicks.Clear();
        host.Seconds(0.3);
        // The popup opens at the same place and in front, right where the second press lands.
        Add("opening", () => Add("popup"));
        Press(byFinger);
        Press(byFinger);
        Assert.Equal(["card", "opening"], clicks);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Quick_presses_go_on_at_one_button_also_if_it_is_built_anew_at_its_neighbours_and_on_cards(bool byFinger)
    {
        // Runs within the click of the very button it destroys, and passes itself on so that the
        // new button can be rebuilt as well.
        void Rebuild()
        {
            screen.Find("next")!.DestroyNow();
            Add("next", Rebuild, x: 60);
        }

        Add("more");
        Add("next", Rebuild, x: 60);
        for (var i = 0; i < 3; i++)
            Press(byFinger);
        for (var i = 0; i < 3; i++)
            Press(byFinger, 60);
        for (var i = 0; i < 2; i++)
        {
            // "more" ends at 25 and "next" begins at 35, so these points lie only 18 apart but on
            // different buttons, and both must count.
            Press(byFinger, 21);
            Press(byFinger, 39);
        }
        Assert.Equal(["more", "more", "more", "next", "next", "next", "more", "next", "more", "next"], clicks);

        clicks.Clear();
        screen.DestroyNow();
        AddCard();
        for (var i = 0; i < 3; i++)
            Press(byFinger);
        Assert.Equal(["card", "card", "card"], clicks);
    }

    [Fact]
    public void A_row_that_moved_up_waits_until_the_double_click_is_over()
    {
        foreach (var name in new[] { "Anna", "Basim" })
        {
            var row = Add("Row");
            // A click notes "Row", then the name, then destroys the row, because listeners run in
            // the order they were added.
            row.Get<Button>()!.Clicked.AddListener(() => clicks.Add(name));
            row.Get<Button>()!
                .Clicked.AddListener(() =>
                {
                    row.DestroyNow();
                    if (screen.ChildCount > 0)
                        screen.Children[0].Transform.AnchoredPosition = Vector2.Zero;
                });
        }
        // Anna moves aside so that the first press meets Basim alone. His listener then brings her
        // to the centre, where the second press must not reach her.
        screen.Children[0].Transform.AnchoredPosition = new(60, 0);
        Press(byFinger: false);
        Press(byFinger: false);
        Assert.Equal(["Row", "Basim"], clicks);
        host.Seconds(0.3);
        Press(byFinger: false);
        Assert.Equal(["Row", "Basim", "Row", "Anna"], clicks);
    }
}
