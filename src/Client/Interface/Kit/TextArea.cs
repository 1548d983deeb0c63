namespace Quorzel.Interface;

/// <summary>Several lines to type into, with a count of what still fits: `new TextArea("Feedback", height: 400) { Term = "feedback.placeholder" }`.</summary>
sealed class TextArea : InputField
{
    const float CountHeight = 56;

    public TextArea(string name, float height, int limit = 500, bool showsCount = true)
        : base(name)
    {
        Component.View!.Wraps = true;
        Component.CharacterLimit = limit;
        Inset = new(0, 0, Theme.Space.Inside, showsCount ? CountHeight : Theme.Space.Inside);
        Transform.Size = Transform.Size with { Y = height };
        var room = Object.Get<LayoutElement>()!;
        room.Height = height;
        if (!showsCount)
            return;
        var count = Theme.Caption1.Label(Theme.Mist, alignment: TextAlignment.MiddleRight);
        Components.Add(new CharacterCount { field = Component, label = count });
        Children.Add(
            new Words("Count", count)
            {
                Transform =
                {
                    AnchorMin = new(0, 0),
                    AnchorMax = new(1, 0),
                    Pivot = new(0.5f, 0),
                    SizeDelta = new(-2 * Theme.Space.Inside, CountHeight),
                },
            }
        );
    }

    /// <summary>Shown once there is something to count.</summary>
    sealed class CharacterCount : Component
    {
        public required TextField field { get; init; }
        public required Label label { get; init; }

        protected override void WhenCreated()
        {
            field.ValueChanged.AddListener(Count);
            Count(field.Text);
        }

        void Count(string text) => label.Text = text == "" ? "" : $"{text.Length} / {field.CharacterLimit}";
    }
}
