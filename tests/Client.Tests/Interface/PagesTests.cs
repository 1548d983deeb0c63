using Quorzel.Interface;

namespace Quorzel.Client.Tests.Interface;

public class PagesTests : IDisposable
{
    readonly ClientHost host = new();
    readonly List<string> told = [];

    public void Dispose() => host.Dispose();

    void Show(SceneObject item)
    {
        Resources.Mount(Repository.Folder("assets"));
        item.Transform.Size = new(1000, 400);
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() }, Children = { item } });
        host.Seconds(1.2);
        told.Clear();
    }

    [Theory]
    [InlineData("English", 1)]
    [InlineData("Arabic", -1)]
    public void A_drag_turns_one_page_or_none(string language, int forth)
    {
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, language);
        var slider = new PageSlider(
            "Slider",
            300,
            [.. Enumerable.Range(0, 4).Select(number => new SceneObject($"Page{number}") { Components = { new Page { Told = told } } })]
        );
        Show(slider);
        slider.Component.OnPageChangeCallback(page => told.Add($"turned to {page}"));
        var rest = slider.Component.content!.AnchoredPosition.X;

        Drag(300);
        Assert.Equal(rest, slider.Component.content!.AnchoredPosition.X, 0.01f);
        Drag(-15);
        Assert.Equal(rest, slider.Component.content.AnchoredPosition.X, 0.01f);
        Assert.Empty(told);
        Drag(-900);
        Assert.Equal(["0 left", "turned to 1", "1 open"], told);
        Assert.Equal(rest - slider.Component.pageWidth, slider.Component.content.AnchoredPosition.X, 0.01f);
        Drag(300);
        Drag(300);
        Assert.Equal("0 open", told[^1]);
        slider.Component.GoToPage(4);
        slider.Component.GoToPage(3);
        slider.Component.GoToPage(2);
        host.Seconds(0.3);
        Assert.Equal(["0 left", "turned to 3", "3 open"], told[^3..]);

        void Drag(float way)
        {
            host.Press("View");
            host.DragBy(way * forth, 0);
            host.Release();
            host.Seconds(0.5);
        }
    }

    [Fact]
    public void A_swiper_chooses_what_is_nearest_and_brings_it_to_the_middle()
    {
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "English");
        var swiper = new Swiper("Swiper", 300, 300, [.. Enumerable.Range(0, 5).Select(number => new SceneObject($"Item{number}"))]);
        Show(swiper);
        swiper.Component.OnChange(index => told.Add($"{index}"));
        Assert.Equal(2, swiper.Component.CurrentIndex);

        host.Press(swiper.Object);
        host.DragBy(-200, 0);
        host.Release();
        host.Seconds(1.5);
        Assert.Equal(["3"], told);
        Assert.Equal(swiper.Transform.Position.X, swiper.Component.Content![3].Transform.Position.X, 0.5f);
        Assert.Equal((1, 0.75f), (swiper.Component.Content[3].Transform.LocalScale.X, swiper.Component.Content[2].Transform.LocalScale.X));

        swiper.Component.NextTicket();
        swiper.Component.NextTicket();
        host.Seconds(1.5);
        Assert.Equal(["3", "4"], told);
    }

    sealed class Page : QuorzelSliderPage
    {
        public List<string>? Told { get; init; }

        public override void OnPageFocus() => Told!.Add(Name[^1] + " open");

        public override void OnPageUnfocus() => Told!.Add(Name[^1] + " left");
    }
}
