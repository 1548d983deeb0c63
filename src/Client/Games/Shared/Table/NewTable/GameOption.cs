using Newtonsoft.Json.Linq;

namespace Quorzel;

public enum GameOptionAlignment
{
    OneRow,
    TwoRows,
}

/// <summary>
/// An option of a game that several screens offer, such as the popup for a new table and competitions. It tells its
/// screen the value at once and at every change, and remembers on the device what was chosen last.
/// </summary>
public sealed class GameOption
{
    public string optionKey { get; }

    /// <summary>Names the option, and what is stored of it.</summary>
    public string optionTerm { get; }

    public GameOptionRenderer renderer { get; }

    /// <param name="siblingIndex">A negative one counts from the end.</param>
    /// <param name="newTagIdentifier">The screen, if it is to say that the option is new.</param>
    public GameOption(
        string optionKey,
        SceneObject container,
        int siblingIndex,
        string? newTagIdentifier = null,
        bool useTextMesh = false,
        GameOptionAlignment alignment = GameOptionAlignment.OneRow,
        string? overrideTerm = null
    )
    {
        this.optionKey = optionKey;
        optionTerm = overrideTerm ?? "game_option." + optionKey;
        var row = Resources.Load<Template>($"GameOptions/Prefabs/GameOptionRenderer_{alignment}")!.Create(container);
        row.SiblingIndex = siblingIndex < 0 ? siblingIndex + container.ChildCount : siblingIndex;
        renderer = row.Get<GameOptionRenderer>()!;
        renderer.Initialize(optionTerm, newTagIdentifier is null ? null : $"{optionTerm}_{newTagIdentifier}", useTextMesh);
    }

    public void SetActive(bool isActive) => renderer.Object.SetActive(isActive);

    public void SetupSegmented(string[] options, Func<int, JToken> valueFunc, Action<JToken, string> callback, bool save, int startIndex) =>
        renderer.SetupSegmented(
            options,
            index =>
            {
                callback(valueFunc(index), optionKey);
                Save(save, index);
            },
            Math.Clamp(save ? StorageHelper.ES3_Load(optionTerm, startIndex) : startIndex, 0, options.Length - 1)
        );

    public void SetupToggle(bool save, bool defaultValue, Action<JToken, string> callback) =>
        renderer.SetupToggle(
            value =>
            {
                callback(value, optionKey);
                Save(save, value);
            },
            save ? StorageHelper.ES3_Load(optionTerm, defaultValue) : defaultValue
        );

    void Save<T>(bool save, T value)
    {
        if (save)
            StorageHelper.ES3_Save(optionTerm, value);
    }
}
