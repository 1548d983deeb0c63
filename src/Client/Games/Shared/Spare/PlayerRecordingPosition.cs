using System.Numerics;

namespace Quorzel;

/// <summary>Has another place while a recorded game is shown.</summary>
public sealed class PlayerRecordingPosition : Component
{
    public Vector3 recordingPos { get; set; }

    protected override void WhenCreated()
    {
        if (GameStore.recording)
            Transform.LocalPosition = recordingPos;
    }
}
