using Quorzel.Interface;

namespace Quorzel;

public sealed partial class LoadRecording
{
    const float TimeWidth = 200;

    internal static SceneObject Build(TableLayout places)
    {
        var (play, stop) = (new IconButton("Play", "play"), new IconButton("Stop", "pause"));
        var slider = new ValueSlider("Slider") { Components = { new RecordingSlider() } };
        var time = Theme.Caption1.Label(Theme.Ivory);
        var bar = new Row("Bar", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Padding = new(Theme.Space.BetweenTargets, 0),
            Components = { Theme.Panel.Image(Theme.Radius.Panel) },
            Children =
            {
                new SceneObject("Buttons")
                {
                    Components =
                    {
                        new HorizontalGroup(),
                        new LayoutElement { MinWidth = Theme.Space.TouchTarget },
                    },
                    Children = { play, stop },
                },
                slider,
                new Words("Time", time) { Components = { new LayoutElement { MinWidth = TimeWidth } } },
            },
        };
        bar.Transform.Fill();
        var replay = new SceneObject("Replay")
        {
            Components =
            {
                // Above a table that lies in the world.
                new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameTemp },
                new RayTester(),
                new LoadRecording
                {
                    bar = bar,
                    playButton = play.Component,
                    stopButton = stop.Component,
                    slider = slider.Component,
                    time = time,
                },
            },
            Children = { bar },
        };
        places.Replay.ApplyTo(replay.Transform);
        return replay;
    }
}
