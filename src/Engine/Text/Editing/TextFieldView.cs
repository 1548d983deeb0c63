using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Draws the text of a field with its selection and cursor, scrolled so that the cursor is seen.</summary>
public sealed class TextFieldView : Graphic, IPressHandler, IDragHandler
{
    const double Blink = 0.53;

    [Copied] Font font = Font.Default;
    [Copied] float size = 36;
    string text = "";
    int cursor, selectionStart, selectionEnd;
    bool isFocused, cursorIsLit;
    double litSince;
    float scroll;
    ShapedLine? line;

    public Font Font { get => font; set => font = value; }
    public float FontSize { get => size; set => size = value; }
    public SKColor SelectionColor { get; set; } = new(0x33, 0x99, 0xFF, 0x80);
    public float CursorWidth { get; set; } = 3;

    TextField? Field => Object.GetInParents<TextField>();

    ShapedLine Line => line ??= new ShapedLine(text, font, false, size);

    internal void Show(string newText, int newCursor, int start, int end, bool focused)
    {
        if (newText != text)
        {
            line?.Dispose();
            line = null;
        }
        (text, cursor, selectionStart, selectionEnd, isFocused) = (newText, newCursor, start, end, focused);
        cursorIsLit = focused;
        litSince = Time.Unscaled;
        ScrollToCursor();
        if (focused)
            GameHost.Current.Window.SetTextInput(CursorOnScreen());
        Repaint();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (Field is { } field && field.IsInteractable)
        {
            field.PlaceCursor(IndexAt(pointer.Position), selecting: false);
        }
    }

    public void OnDrag(PointerEvent pointer) => Field?.PlaceCursor(IndexAt(pointer.Position), selecting: true);

    protected override void Step()
    {
        if (!isFocused || Time.Unscaled - litSince < Blink)
            return;
        cursorIsLit = !cursorIsLit;
        litSince = Time.Unscaled;
        Repaint();
    }

    protected internal override void Paint(SKCanvas canvas, in PaintContext context)
    {
        var face = font.Main(false);
        var top = (context.Size.Y - (face.Ascent + face.Descent) * size) / 2;
        var bottom = context.Size.Y - top;
        var left = Left(context.Size.X);
        canvas.Save();
        canvas.ClipRect(SKRect.Create(-CursorWidth, 0, context.Size.X + 2 * CursorWidth, context.Size.Y));
        using var paint = new SKPaint { IsAntialias = true };
        if (selectionEnd > selectionStart)
        {
            paint.Color = context.Fade(SelectionColor);
            for (var i = selectionStart; i < selectionEnd; i++)
            {
                var (a, b) = (Line.CursorAt(i), Line.CursorAt(i + 1));
                canvas.DrawRect(SKRect.Create(left + MathF.Min(a, b), top, MathF.Abs(b - a), bottom - top), paint);
            }
        }
        paint.Color = context.Fade(Color);
        Line.Draw(canvas, left, top + face.Ascent * size, paint);
        if (cursorIsLit)
            canvas.DrawRect(SKRect.Create(left + Line.CursorAt(cursor) - CursorWidth / 2, top, CursorWidth, bottom - top), paint);
        canvas.Restore();
    }

    protected override void WhenDestroyed() => line?.Dispose();

    /// <summary>A text that is read from right to left begins on the right.</summary>
    float Left(float room) => (Line.IsRightToLeft ? room - Line.Width : 0) + scroll;

    void ScrollToCursor()
    {
        var room = Transform.Size.X;
        if (Line.Width <= room)
        {
            scroll = 0;
            return;
        }
        var place = Left(room) + Line.CursorAt(cursor);
        if (place < 0)
            scroll -= place;
        else if (place > room)
            scroll -= place - room;
    }

    int IndexAt(Vector2 screen)
    {
        var local = Transform.ToLocal(Camera.ScreenToWorld(screen));
        return Line.IndexAt(local.X - Transform.Rect.Min.X - Left(Transform.Size.X));
    }

    Rect CursorOnScreen()
    {
        var rect = Transform.Rect;
        var x = rect.Min.X + Left(rect.Width) + Line.CursorAt(cursor);
        var low = Camera.WorldToScreen(Transform.ToWorld(new(x, rect.Min.Y, 0)));
        var high = Camera.WorldToScreen(Transform.ToWorld(new(x, rect.Max.Y, 0)));
        return Rect.Between(Vector2.Min(low, high), Vector2.Max(low, high));
    }
}
