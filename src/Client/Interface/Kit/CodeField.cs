using System.Globalization;
using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>A line for a code, with a box for each of its digits or letters. They run from the left in every language.</summary>
sealed class CodeField : KitObject
{
    const float BoxHeight = 144,
        Between = 20;

    readonly float boxWidth;

    readonly SceneObject boxes = new("Boxes")
    {
        Components =
        {
            new HorizontalGroup { Spacing = Between, Alignment = Alignment.MiddleCenter },
            new ShakeAnimation
            {
                directions = ShakeAnimation.Directions.Horizontal,
                duration = 0.3f,
                radiusPoints = 12,
            },
        },
    };

    /// <param name="takesLetters">They are shown as capitals.</param>
    public CodeField(string name, int length, float boxWidth = 124, bool takesLetters = false)
        : base(name)
    {
        this.boxWidth = boxWidth;
        // What is typed is drawn by the boxes, but the system has to know where.
        var view = new TextFieldView
        {
            Color = SKColors.Transparent,
            SelectionColor = SKColors.Transparent,
            CursorWidth = 0,
        };
        Component = new TextField { View = view, CharacterLimit = length };
        var typing = new SceneObject("Typing") { Components = { view } };
        boxes.Transform.Fill();
        typing.Transform.Fill();
        Components.Add(new LayoutElement { Height = BoxHeight });
        Components.Add(Component);
        Components.Add(new CodeBoxes { TakesLetters = takesLetters, Boxes = [.. Enumerable.Range(0, length).Select(_ => AddBox())] });
        Children.Add(boxes);
        Children.Add(typing);
    }

    public TextField Component { get; }

    (RoundedImage Face, Label Digit) AddBox()
    {
        var (face, digit) = (
            new RoundedImage
            {
                Radius = Theme.Radius.Panel,
                OutlineWidth = Theme.Hairline,
                TakesRays = false,
            },
            Theme.Display2.Label(Theme.Ivory)
        );
        boxes.Children.Add(
            new Column("Box", alignment: Alignment.MiddleCenter)
            {
                Height = BoxHeight,
                Width = boxWidth,
                Components = { face },
                Children = { new SceneObject("Digit") { Components = { digit } } },
            }
        );
        return (face, digit);
    }
}

/// <summary>Shows what is typed into the field beside it.</summary>
sealed class CodeBoxes : Component, ISelectHandler, IClickHandler
{
    const float Dropped = 1.3f,
        Marked = 4;
    const double DropTime = 0.12;

    public required IReadOnlyList<(RoundedImage Face, Label Digit)> Boxes { get; init; }
    public bool TakesLetters { get; init; }

    bool isWrong,
        isFocused;

    TextField Field => Object.Get<TextField>()!;

    public void OnSelect() => Mark(isFocused = true);

    public void OnDeselect() => Mark(isFocused = false);

    /// <summary>Nobody sees where the cursor is: a whole code is typed anew, another goes on where the next box is marked.</summary>
    public void OnPointerClick(PointerEvent pointer)
    {
        if (Field.Text.Length == Boxes.Count)
            Field.SelectAll();
        else
            Field.SetTextSilently(Field.Text);
    }

    /// <summary>Until something else is typed, which takes its place.</summary>
    public void ShowWrong()
    {
        isWrong = true;
        Field.Focus();
        Field.SelectAll();
        Mark(isFocused);
        Boxes[0].Face.Object.Parent!.Get<ShakeAnimation>()!.Shake();
    }

    protected override void WhenStarted()
    {
        Field.Filter = Clean;
        Field.ValueChanged.AddListener(Show);
        Show(Field.Text);
    }

    /// <summary>Drops what is in no code. Arabic digits become those that the server reads.</summary>
    string Clean(string typed) =>
        string.Concat(
            typed
                .Where(IsInCode)
                .Select(digit =>
                    char.IsDigit(digit) ? (char)('0' + CharUnicodeInfo.GetDecimalDigitValue(digit)) : char.ToUpperInvariant(digit)
                )
        );

    void Show(string digits)
    {
        isWrong = false;
        for (var i = 0; i < Boxes.Count; i++)
        {
            var digit = Boxes[i].Digit;
            var isNew = digit.Text == "" && i < digits.Length;
            digit.Text = i < digits.Length ? digits[i].ToString() : "";
            if (!isNew)
                continue;
            digit.Transform.LocalScale = new(Dropped);
            digit.Transform.ScaleTo(1, DropTime);
        }
        Mark(isFocused);
    }

    bool IsInCode(char typed) => char.IsDigit(typed) || (TakesLetters && char.IsAsciiLetter(typed));

    void Mark(bool showsNext)
    {
        for (var i = 0; i < Boxes.Count; i++)
        {
            var (face, isNext) = (Boxes[i].Face, showsNext && i == Field.Text.Length);
            face.Color = i < Field.Text.Length || isNext ? Theme.Reef : Theme.Night;
            face.OutlineColor =
                isWrong ? Theme.Coral
                : isNext ? Theme.BrassLight
                : Theme.Line;
            face.OutlineWidth = isNext || isWrong ? Marked : Theme.Hairline;
        }
    }
}
