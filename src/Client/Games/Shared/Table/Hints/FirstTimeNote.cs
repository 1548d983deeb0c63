using Quorzel.Interface;

namespace Quorzel;

/// <summary>Explains a word in the question that uses it: `QuestionPopup.Build(…, FirstTimeNote.Build("baloot.hint.contracts", "BalootContracts"))`. It is there until the player has answered once.</summary>
sealed class FirstTimeNote : Component
{
    const int Seen = 1;

    public required string saveKey { get; init; }

    /// <summary>In seconds. For notes that lie on cards: once they could be read, they go at the next press.</summary>
    public float reading { get; init; } = float.PositiveInfinity;

    float shownFor;

    bool isShowing;

    public static bool IsDue(string key) => StorageHelper.ES3_Load(key, 0) != Seen;

    /// <param name="key">Under which the device remembers it.</param>
    public static SceneObject Build(string term, string key) =>
        new Words("FirstTimeNote", Theme.Caption1, Theme.BrassLight, wraps: true)
        {
            Term = term,
            Components = { new FirstTimeNote { saveKey = key } },
        };

    protected override void WhenEnabled()
    {
        isShowing = IsDue(saveKey);
        if (!isShowing)
            Object.SetActive(false);
    }

    protected override void Step()
    {
        shownFor += Time.Delta;
        if (Pointer.WentDown && shownFor >= reading)
            Object.SetActive(false);
    }

    /// <summary>An answer hides it. A table that is left or laid out anew takes it along as it is.</summary>
    protected override void WhenDisabled()
    {
        if (isShowing && !Object.IsActive)
            StorageHelper.ES3_Save(saveKey, Seen);
    }
}
