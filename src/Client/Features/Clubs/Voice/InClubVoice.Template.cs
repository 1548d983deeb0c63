using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

sealed partial class InClubVoice
{
    public const float Height = 160;

    const float ButtonWidth = 80,
        Inset = 20,
        Gap = 8;

    public required SceneObject voiceToolbar { get; init; }
    public required SceneObject loadingVoice { get; init; }
    public required IconButton voiceDisableButton { get; init; }
    public required GenericButton voiceJoinButton { get; init; }
    public required IconButton voiceLeaveButton { get; init; }
    public required IconButton reportButton { get; init; }
    public required IconButton micButton { get; init; }
    public required IconButton speakerButton { get; init; }
    public required ClubVoiceSeatsManager clubVoiceSeatsManager { get; init; }

    public static SceneObject Build()
    {
        var (seats, people) = ClubVoiceSeatsManager.Build();
        var bar = new Row("VoiceBar", Gap)
        {
            Object = { ActiveSelf = false },
            Padding = new(Inset, 0),
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new LayoutElement
                {
                    MinWidth = 0,
                    PreferredWidth = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin,
                    FlexibleWidth = 0,
                    Height = Height,
                },
            },
            Children =
            {
                people,
                new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
            },
        };
        var voice = new InClubVoice
        {
            voiceToolbar = bar,
            loadingVoice = new LoadingStar("Connecting"),
            voiceDisableButton = Way("CloseVoice", "close", Theme.Coral),
            voiceJoinButton = new("JoinVoice")
            {
                Surface = Theme.Buttons.Green,
                Term = "clubs.join",
                Type = Theme.ButtonM,
                Height = Theme.Space.TouchTarget,
            },
            voiceLeaveButton = Way("LeaveVoice", "leave", Theme.Coral),
            reportButton = Way("ReportVoice", "flag", Theme.Mist),
            micButton = Way("VoiceMicrophone", "microphone", Theme.BrassLight),
            speakerButton = Way("VoiceSpeaker", "volume", Theme.BrassLight),
            clubVoiceSeatsManager = seats,
        };
        foreach (
            var part in new SceneObject[]
            {
                voice.loadingVoice,
                voice.reportButton,
                voice.speakerButton,
                voice.micButton,
                seats.raiseHandButton,
                voice.voiceJoinButton,
                voice.voiceLeaveButton,
                voice.voiceDisableButton,
            }
        )
            bar.Children.Add(part);
        return new("Voice")
        {
            Components =
            {
                voice,
                seats,
                new HorizontalGroup { Padding = new(Theme.Space.ScreenMargin, 0), Alignment = Alignment.MiddleCenter },
            },
            Children = { bar },
        };
    }

    /// <summary>A button of the bar: narrower than others, since there may be five.</summary>
    public static IconButton Way(string name, string icon, SKColor color) => new(name, icon) { Width = ButtonWidth, IconColor = color };
}
