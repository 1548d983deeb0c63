using Newtonsoft.Json.Linq;

namespace Quorzel;

// What the server pushes.
public sealed partial class OurWebSocket
{
    readonly Queue<string> arrived = new();

    /// <summary>Frames are taken in their order, and wait while a change of screen is under way.</summary>
    protected override void Step()
    {
        while (arrived.Count > 0 && !UniduxWrapper.State.GetState<SharedState>().IsSceneManagerLoading)
            Guard.Run(Take, arrived.Dequeue());
    }

    static void Take(string text) => MuxReceiver.ExecCommand((JArray)Json.Parse(text));
}
