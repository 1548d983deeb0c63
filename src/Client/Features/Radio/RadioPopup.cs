using System.Net;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The radio set: its waves, the dial with the needle, what plays, and the buttons.</summary>
sealed partial class RadioPopup : Component, IPopupRenderer
{
    const float NeedleGlide = 0.3f;
    const int ShortestTitle = 2;

    public required Label nameText { get; init; }
    public required Label currentSong { get; init; }
    public required Label status { get; init; }
    public required RoundedImage lamp { get; init; }
    public required GenericButton playBTN { get; init; }
    public required GenericButton stopBtn { get; init; }
    public required BusyDots loading { get; init; }
    public required Slider volumeUI { get; init; }
    public required RadioWavesSpineAnimation wavesAnimation { get; init; }
    public required RadioDial Dial { get; init; }
    public required SceneObject FeedBack { get; init; }

    bool wasOn,
        wasLoading;

    static QuorzelRadio Radio => QuorzelRadio.Instance!;

    public bool CanDismissPopup(bool fromBackButton) => true;

    public void Load(PopupParams raw) { }

    public void OnPopupDismissed() => QuorzelRadio.Instance?.Remember();

    static void DisplayFeedbackPopup() => FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.RadioFeedback);

    protected override void WhenCreated()
    {
        // Nobody is kept from a game by writing.
        FeedBack.SetActive(GameStore.IsEmpty());
        volumeUI.Value = Radio.Source.Volume;
        volumeUI.ValueChanged.AddListener(static volume => Radio.Source.Volume = volume);
        Dial.Show(Radio.Stations);
        (wasOn, wasLoading) = (Radio.IsPlaying, Radio.IsLoading);
        if (wasLoading)
            wavesAnimation.PlayWavesAnimation();
        else if (wasOn)
            wavesAnimation.IdleWavesOnAnimation();
        Refresh();
        Dial.Point(Radio.CurrentStation, 0);
        Radio.Changed.Add(Follow);
    }

    protected override void WhenDestroyed() => QuorzelRadio.Instance?.Changed.Remove(Follow);

    void Follow()
    {
        if (Radio.IsLoading && !wasLoading)
            wavesAnimation.PlayWavesAnimation();
        else if (Radio.IsPlaying && !Radio.IsLoading && (!wasOn || wasLoading))
            wavesAnimation.IdleWavesOnAnimation();
        else if (!Radio.IsOn && (wasOn || wasLoading))
            wavesAnimation.TransitionToIdle();
        (wasOn, wasLoading) = (Radio.IsPlaying, Radio.IsLoading);
        Refresh();
        Dial.Point(Radio.CurrentStation, NeedleGlide);
    }

    void Refresh()
    {
        var isOn = Radio.IsOn;
        playBTN.Object.SetActive(!isOn);
        stopBtn.Object.SetActive(isOn);
        loading.IsBusy = Radio.IsLoading;
        status.Text = isOn ? "ON" : "OFF";
        status.Color = lamp.Color = isOn ? Theme.Mint : Theme.Mist;
        RunTimeTextFixer.Fix(nameText, Radio.CurrentStation is { } station ? QuorzelRadio.NameOf(station) : "");
        RunTimeTextFixer.Fix(
            currentSong,
            string.Join(
                " · ",
                new[] { Radio.Song?.Title, Radio.Song?.Artist }
                    .Where(static part => part?.Length >= ShortestTitle)
                    .Select(WebUtility.HtmlDecode)
            )
        );
    }
}
