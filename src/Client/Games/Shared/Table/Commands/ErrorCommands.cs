[assembly: AtLoad<Quorzel.ErrorCommands>]

namespace Quorzel;

/// <summary>What the server refuses.</summary>
abstract class ErrorCommands : IAtLoad
{
    public static void AtLoad() => MuxReceiver.Handle("error", MuxReceiver.HandleError);
}
