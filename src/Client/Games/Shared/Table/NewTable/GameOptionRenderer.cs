using Quorzel.Interface;
using Quorzel.Skia;

[assembly: Template<Quorzel.GameOptionRenderer>("GameOptions/Prefabs/GameOptionRenderer_OneRow")]
[assembly: Template<Quorzel.TallGameOption>("GameOptions/Prefabs/GameOptionRenderer_TwoRows")]

namespace Quorzel;

/// <summary>The row of a <see cref="GameOption"/>: a name with one of a few choices, or with a switch.</summary>
public sealed class GameOptionRenderer : Component, ITemplate
{
    const int MostChoices = 4;
    const float StarSize = 44;

    public required LocalizedText labelText { get; init; }
    public required LocalizedText labelTextTMPro { get; init; }
    public required QuorzelGenericSegmentedButton button { get; init; }
    public required QuorzelGenericToggle toggle { get; init; }
    public required NewTagAnimatedBadge newTagAR { get; init; }
    public required NewTagAnimatedBadge newTagEN { get; init; }

    public static SceneObject Build() => Build(GameOptionAlignment.OneRow);

    internal static SceneObject Build(GameOptionAlignment alignment)
    {
        var (plain, rich) = (
            new Words("Name", Theme.Body2_Bold, Theme.Ivory, atStart: true, wraps: true),
            new Words("RichName", Theme.Body2_Bold.RichLabel(Theme.Ivory), atStart: true)
        );
        var (segments, toggle) = (
            new Segments("Choices") { Texts = [.. Enumerable.Range(1, MostChoices).Select(option => $"{option}")] },
            new SettingSwitch("Switch")
        );
        var (arabic, english) = (Badge("NewArabic"), Badge("NewEnglish"));
        var row = OptionRow.Build("GameOption", alignment, segments, plain, rich, arabic, english);
        row.Children.Add(toggle);
        row.Components.Add(
            new GameOptionRenderer
            {
                labelText = plain.Component,
                labelTextTMPro = rich.Component,
                button = segments.Component,
                toggle = toggle.Component,
                newTagAR = arabic.Get<NewTagAnimatedBadge>()!,
                newTagEN = english.Get<NewTagAnimatedBadge>()!,
            }
        );
        return row;
    }

    /// <param name="newTerm">Under which it is kept that the player has seen the option; none if it is not new.</param>
    public void Initialize(string term, string? newTerm, bool useTextMesh)
    {
        labelText.Term = labelTextTMPro.Term = term;
        labelText.Object.SetActive(!useTextMesh);
        labelTextTMPro.Object.SetActive(useTextMesh);
        if (newTerm is null)
            return;
        var badge = I18n.IsCurrentLangRTL() ? newTagAR : newTagEN;
        badge.Object.SetActive(true);
        var isKnown = StorageHelper.ES3_Load(newTerm, false);
        badge.Initialize(skipReveal: isKnown);
        if (!isKnown)
            StorageHelper.ES3_Save(newTerm, true);
    }

    /// <param name="callback">Told the first choice at once.</param>
    public void SetupSegmented(string[] options, Action<int> callback, int startIndex)
    {
        button.Object.SetActive(true);
        button.Offer(options, startIndex, callback);
        callback(startIndex);
    }

    /// <param name="callback">Told the first value at once.</param>
    public void SetupToggle(Action<bool> callback, bool startValue)
    {
        toggle.Object.SetActive(true);
        toggle.isOn = startValue;
        callback(startValue);
        toggle.AddListener(callback);
    }

    protected override void WhenCreated()
    {
        button.Object.SetActive(false);
        toggle.Object.SetActive(false);
    }

    static SceneObject Badge(string name)
    {
        var star = new SkottiePlayerV2 { lottieFile = Resources.Load<TextFile>("Animations/New") };
        return new Row(name, Theme.Space.Step)
        {
            Object = { ActiveSelf = false },
            Components =
            {
                new NewTagAnimatedBadge { tagAnimation = star, externallyControlled = true },
            },
            Children =
            {
                new SceneObject("Star")
                {
                    Components =
                    {
                        new Image { TakesRays = false },
                        star,
                        new LayoutElement { PreferredWidth = StarSize, PreferredHeight = StarSize },
                    },
                },
                new Words("Text", Theme.Caption2, Theme.BrassLight) { Term = "game_option.new" },
            },
        };
    }
}

/// <summary>The same with the choice below the name.</summary>
sealed class TallGameOption : ITemplate
{
    public static SceneObject Build() => GameOptionRenderer.Build(GameOptionAlignment.TwoRows);
}
