using System.Globalization;

namespace Quorzel.Interface;

/// <summary>A whole number with a button on either side: `new Stepper("Seats") { Min = 2, Max = 6, Value = 4 }`.</summary>
sealed class Stepper : KitObject
{
    readonly NumberSteps steps;

    public Stepper(string name)
        : base(name)
    {
        var label = Theme.Title1.Label(Theme.Ivory);
        var (less, more) = (Button("Less", "minus"), Button("More", "plus"));
        steps = new NumberSteps
        {
            label = label,
            less = less.Button,
            more = more.Button,
        };
        Transform.Size = new(400, Theme.Space.TouchTarget);
        Components.Add(Theme.Panel.Image(Theme.Radius.Button));
        Components.Add(
            new LayoutElement
            {
                Height = Theme.Space.TouchTarget,
                MinWidth = 320,
                FlexibleHeight = 0,
            }
        );
        Components.Add(new HorizontalGroup { ExpandsHeight = true });
        Components.Add(new ReadingOrder());
        Components.Add(steps);
        Children.Add(less);
        Children.Add(new Words("Number", label) { Grows = true });
        Children.Add(more);
    }

    public NumberSteps Component => steps;

    public int Min
    {
        set => steps.Min = value;
    }

    public int Max
    {
        set => steps.Max = value;
    }

    public int Value
    {
        set => steps.Value = value;
    }

    static IconButton Button(string name, string icon) => new(name, icon) { Surface = new(SkiaSharp.SKColors.Transparent, Theme.Ivory) };
}

/// <summary>The number of a <see cref="Stepper"/>.</summary>
sealed class NumberSteps : Component
{
    public Label? label;
    public Button? less,
        more;

    [Copied]
    int min,
        max = int.MaxValue,
        current;

    public int Min
    {
        get => min;
        set => Show(current, min = value, max);
    }

    public int Max
    {
        get => max;
        set => Show(current, min, max = value);
    }

    /// <summary>Setting it tells nobody.</summary>
    public int Value
    {
        get => current;
        set => Show(value, min, max);
    }

    /// <summary>Raised when the player has changed the number.</summary>
    public UiEvent<int> ValueChanged { get; set; } = [];

    protected override void WhenCreated() => Show(current, min, max);

    protected override void WhenStarted()
    {
        less!.Clicked.AddListener(() => Change(-1));
        more!.Clicked.AddListener(() => Change(1));
    }

    void Change(int by)
    {
        var before = current;
        Value += by;
        if (current != before)
            ValueChanged.Raise(current);
    }

    void Show(int value, int least, int most)
    {
        current = Math.Clamp(value, least, Math.Max(least, most));
        label!.Text = current.ToString(CultureInfo.InvariantCulture);
        less!.Interactable = current > least;
        more!.Interactable = current < most;
    }
}
