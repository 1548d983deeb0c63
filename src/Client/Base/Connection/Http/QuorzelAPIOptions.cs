namespace Quorzel;

/// <summary>What <see cref="QuorzelAPI.HTTPRequest"/> is asked for, by the keys that it names.</summary>
public sealed class QuorzelAPIOptions : Dictionary<string, object?>;

/// <summary>One callback. It counts only under the key of its kind.</summary>
public sealed class QuorzelAPICallBack
{
    public QuorzelAPICallBack(Action<int, string> success) => OnSuccessCallback = success;

    /// <param name="_">Tells this constructor from the others.</param>
    public QuorzelAPICallBack(RequestFinished raw, bool _) => RawCallback = raw;

    public QuorzelAPICallBack(Action<HTTPResponse?> failure) => OnFailureCallback = failure;

    /// <summary>Takes the status and the body.</summary>
    public Action<int, string>? OnSuccessCallback { get; }

    public RequestFinished? RawCallback { get; }

    public Action<HTTPResponse?>? OnFailureCallback { get; }
}
