namespace Quorzel;

/// <summary>Lies beside the slider of a replay: while a finger holds that, the game waits.</summary>
public sealed class RecordingSlider : Component, IPressHandler
{
    LoadRecording? Replay => Object.GetInParents<LoadRecording>();

    public void OnPointerDown(PointerEvent pointer) => Replay.OrNull()?.OnStartDrag();

    public void OnPointerUp(PointerEvent pointer) => Replay.OrNull()?.OnEndDrag();
}
