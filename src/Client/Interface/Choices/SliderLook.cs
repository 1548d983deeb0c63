namespace Quorzel.Interface;

/// <summary>Shows at the steps of a slider which are passed and which is chosen, and lights the knob while it is held.</summary>
sealed class SliderLook : Component, IControlLook
{
    /// <summary>Seen while the knob is held.</summary>
    public SceneObject? Halo;

    /// <summary>Tells the value above the knob.</summary>
    public Label? Said;
    public Func<float, string>? Say;
    public RoundedImage[] Dots = [];
    public Label[] Labels = [];

    public void Show(ControlState state) => Halo.OrNull()?.SetActive(state == ControlState.Pressed);

    protected override void WhenStarted()
    {
        var slider = Object.Get<Slider>()!;
        slider.ValueChanged.AddListener(Mark);
        Mark(slider.Value);
    }

    void Mark(float value)
    {
        if (Say is not null)
            Said!.Text = Say(value);
        for (var i = 0; i < Dots.Length; i++)
        {
            Dots[i].Color = i <= value ? Theme.Brass : Theme.Line;
            Labels[i].Color = i == (int)value ? Theme.Ivory : Theme.Mist;
            Labels[i].IsBold = i == (int)value;
        }
    }
}
