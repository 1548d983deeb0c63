using Quorzel.Interface;

[assembly: Template<Quorzel.RadioPopup>("RadioPopup")]

namespace Quorzel;

sealed partial class RadioPopup : ITemplate
{
    const float SetHeight = 540,
        GrilleY = 108,
        DialY = -133,
        DialWidth = 680,
        DialHeight = 162,
        NeedleRise = 38,
        PlaySize = 176;

    public static SceneObject Build()
    {
        var status = Theme.Body2_Bold.Label(Theme.Mint);
        var lamp = new RoundedImage { Radius = Corners.Pill };
        var (name, song) = (Theme.Display3.Label(Theme.BrassLight), Theme.Body1.Label(Theme.Ivory));
        (name.Wraps, song.Wraps) = (false, false);
        var volume = new ValueSlider("Volume");
        var (play, stop) = (RoundButton("Play", "play"), RoundButton("Stop", "stop"));
        play.Clicked.AddListener(static () => QuorzelRadio.Instance?.PlayRadio());
        stop.Clicked.AddListener(static () => QuorzelRadio.Instance?.StopRadio());
        var loading = new BusyDots();
        var (waves, dial) = (MakeWaves(), MakeDial());
        var feedback = new GenericButton("FeedBack")
        {
            Surface = Theme.Buttons.Outline,
            Icon = "feedback",
            Term = "radio.feedback",
            Height = Theme.ButtonHeight.Medium,
            Clicked = { DisplayFeedbackPopup },
        };
        var popup = new RadioPopup
        {
            nameText = name,
            currentSong = song,
            status = status,
            lamp = lamp,
            playBTN = play,
            stopBtn = stop,
            loading = loading,
            volumeUI = volume.Component,
            wavesAnimation = waves,
            Dial = dial,
            FeedBack = feedback,
        };
        return new PopupPanel("RadioQuorzelPopUp", "radio")
        {
            Group = { Spacing = UprightCanvas.Between(20, Theme.Space.Inside) },
            Components = { popup },
            Children =
            {
                new Row("Status", 16)
                {
                    Components = { new LayoutElement { MinHeight = 8 } },
                    Children =
                    {
                        new SceneObject("Lamp")
                        {
                            Transform = { Size = new(24) },
                            Components =
                            {
                                lamp,
                                new LayoutElement { PreferredWidth = 24, PreferredHeight = 24 },
                            },
                        },
                        new SceneObject("Text") { Components = { status } },
                    },
                },
                new SceneObject("Set")
                {
                    Components =
                    {
                        new Image { Sprite = Resources.Load<Sprite>("Radio/set"), TakesRays = false },
                        new LayoutElement { PreferredHeight = SetHeight },
                    },
                    Children = { waves.Object, dial.Object },
                },
                new SceneObject("Name") { Components = { name } },
                new SceneObject("Song")
                {
                    Components =
                    {
                        song,
                        new LayoutElement { MinHeight = 56 },
                    },
                    Children = { new SceneObject("Loading") { Components = { loading } } },
                },
                new SceneObject("Buttons")
                {
                    // As on every player, these never turn round.
                    Components =
                    {
                        new HorizontalGroup { Spacing = 88, Alignment = Alignment.MiddleCenter },
                    },
                    Children =
                    {
                        new IconButton("Previous", "previous")
                        {
                            Width = 128,
                            Height = 128,
                            IconSize = 60,
                            Clicked = { static () => QuorzelRadio.Instance?.PreviousStation() },
                        },
                        play,
                        stop,
                        new IconButton("Next", "next")
                        {
                            Width = 128,
                            Height = 128,
                            IconSize = 60,
                            Clicked = { static () => QuorzelRadio.Instance?.NextStation() },
                        },
                    },
                },
                new Row("VolumeRow", 24, Alignment.MiddleCenter)
                {
                    Children = { new Icon("volume", Theme.Mist, Theme.IconSize.Large), volume },
                },
                feedback,
            },
        };
    }

    static GenericButton RoundButton(string name, string icon) =>
        new(name)
        {
            Surface = Theme.Buttons.Play,
            Radius = Corners.Pill,
            Icon = icon,
            IconSize = 76,
            Width = PlaySize,
            Height = PlaySize,
            Padding = default,
        };

    static RadioWavesSpineAnimation MakeWaves()
    {
        var player = new SkeletonPlayer { Skeleton = Resources.Load<Skeleton>("Skeletons/RadioWaves"), FirstAnimation = "off" };
        var waves = new RadioWavesSpineAnimation { Waves = player };
        _ = new SceneObject("Waves")
        {
            Transform = { Size = new(552, 184), AnchoredPosition = new(0, GrilleY) },
            Components =
            {
                new Image { TakesRays = false },
                player,
                waves,
            },
        };
        return waves;
    }

    static RadioDial MakeDial()
    {
        var names = new SceneObject("Names") { Transform = { Size = new(DialWidth, DialHeight), AnchoredPosition = new(0, -20) } };
        var needle = new Artwork("Radio/needle", 24, 68, name: "Needle") { Transform = { AnchoredPosition = new(0, NeedleRise) } };
        var dial = new RadioDial { Names = names, Needle = needle.Transform };
        _ = new SceneObject("Dial")
        {
            Transform = { Size = new(DialWidth, DialHeight), AnchoredPosition = new(0, DialY) },
            Components = { dial },
            Children = { names, needle },
        };
        return dial;
    }
}
