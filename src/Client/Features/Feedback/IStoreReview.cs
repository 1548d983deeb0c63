namespace Quorzel;

/// <summary>Where players tell others what they think of the game.</summary>
interface IStoreReview
{
    /// <summary>Gives what <see cref="Launch"/> takes, or else the name of an error.</summary>
    void Request(Action<string?, string?> done);

    /// <summary>Ends with the name of an error, or none.</summary>
    void Launch(string review, Action<string?> done);
}

/// <summary>On a desktop, the game's page in the store, if it is in any.</summary>
sealed class StorePage : IStoreReview
{
    public void Request(Action<string?, string?> done) =>
        done(Publisher.Current.StorePage, Publisher.Current.StorePage is null ? "There is no store to review in" : null);

    public void Launch(string review, Action<string?> done) => done(SystemBrowser.Open(review) ? null : "The store's page was not opened");
}
