/*
 * Shows a pulsing button at the bottom of a profile while the signed-in player has the turn in a
 * running game. Build makes the layout and puts the widget on the outer object. Change compares
 * the game's state with what is visible, and on the step from hidden to shown ShowTurnIndicator
 * plays the entrance and starts the looping wave.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>Tells whoever looks at a player during a game that it is his turn, and leads back to the table.</summary>
sealed class ProfileTurnIndicator : StateWidget
{
    const float Width = 420;

    Sequence? shockWaveSequence;

    protected override string[] events { get; } = ["change:gs:hs:player_turn", "change:gs:state"];

    public required SceneObject Indicator { get; init; }
    public required Image Wave { get; init; }

    public static SceneObject Build(Action pressed, bool isWide)
    {
        var wave = new RoundedImage
        {
            Color = SKColors.Transparent,
            Radius = Corners.Pill,
            TakesRays = false,
        };
        var button = new GenericButton("MyTurn")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Title3,
            Term = "user_profile.my_turn",
            Radius = Corners.Pill,
            Clicked = { pressed },
        };
        var height = isWide ? Theme.ButtonHeight.Small : Theme.ButtonHeight.Large;
        button.Transform.Fill();
        var around = new SceneObject("Wave") { Components = { wave } };
        around.Transform.Fill();
        // Only this inner object is switched on and off. The widget sits on its parent, which
        // stays active, so hiding the button does not disable the component that must show it
        // again.
        var indicator = new SceneObject("Indicator") { ActiveSelf = false, Children = { around, button } };
        indicator.Transform.Fill();
        return new("TurnIndicator")
        {
            Transform =
            {
                AnchorMin = new(0.5f, 0),
                AnchorMax = new(0.5f, 0),
                Pivot = new(0.5f, 0),
                Size = new(Width, height),
                // The wide page is full, so it lies across the edge.
                AnchoredPosition = new(0, isWide ? -height / 2 : Theme.Space.ScreenMargin),
            },
            Components =
            {
                new ProfileTurnIndicator { Indicator = indicator, Wave = wave },
            },
            Children = { indicator },
        };
    }

    public override void Change()
    {
        // The empty store is ruled out first, so the further questions are put only when there is
        // a game. A paused game counts as not being on turn.
        var isMyTurn = !GameStore.IsEmpty() && GameStore.IAmPlaying() && GameStore.IsMyTurn() && !GameStore.InState("paused");
        // If it is already visible nothing happens, so further state changes during the same turn
        // do not restart the animation.
        if (isMyTurn && !Indicator.ActiveSelf)
            ShowTurnIndicator();
        else if (!isMyTurn)
            Indicator.SetActive(false);
    }

    void ShowTurnIndicator()
    {
        Indicator.Transform.LocalScale = new(0.95f);
        Indicator.Transform.ScaleTo(1, 0.2).Ease(Ease.OutExpo);
        Indicator.SetActive(true);
        // The wave may have been left halfway by an earlier turn, so scale and colour go back to
        // the start before the new sequence is made.
        Wave.Transform.LocalScale = new(1);
        Wave.Color = SKColors.White.WithAlpha(0);
        // Hiding does not end the loop, so the former one is stopped here before another takes
        // hold of the same wave.
        shockWaveSequence?.Kill();
        shockWaveSequence = MakeWave();
    }

    Sequence MakeWave()
    {
        var place = Wave.Transform;
        // One round lasts 1.4 seconds: up to 0.1 it flashes to an alpha of 0.2 and grows to 1.1,
        // then dims to 0.1 by 0.5 while growing to 1.15 by 0.7, fades out by 0.9 and rests for
        // 0.5.
        var wave = Tweens
            .Sequence()
            .Append(Wave.FadeTo(0.2f, 0.1))
            .Join(place.ScaleTo(1.1f, 0.1))
            .Insert(0.1, Wave.FadeTo(0.1f, 0.4))
            .Insert(0.1, place.ScaleTo(1.15f, 0.6))
            .Insert(0.7, Wave.FadeTo(0, 0.2))
            .Interval(0.5);
        wave.Loop();
        return wave;
    }
}
