/*
 * Frames a profile panel with a header above a column for the panel's own content. Callers fill
 * Content and may set Count or add an info button and a link, which all go into the header.
 * Section and inner column both accept spare height, so that sections side by side can be equally
 * tall.
 */
using System.Globalization;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The frame of a <see cref="ProfilePanel"/>: `new ProfileSection("Gifts", "social_gifting.gifts") { Content = { row } }`.</summary>
sealed class ProfileSection : KitObject
{
    const float HeaderHeight = 64,
        InfoSize = 64;

    readonly SectionHeader header;
    readonly SceneObject content = new Column("Content", alignment: Alignment.MiddleCenter)
    {
        ExpandsWidth = true,
        Components = { new LayoutElement { FlexibleHeight = 1 } },
    };

    public ProfileSection(string name, string term)
        : base(name)
    {
        header = new("Header") { Term = term };
        // Relies on the header bringing its own LayoutElement, which is changed here and not added
        // a second time.
        var room = header.Object.Get<LayoutElement>()!;
        room.Height = HeaderHeight;
        Components.Add(Theme.Panel.Image(Theme.Radius.Panel));
        Components.Add(
            new VerticalGroup
            {
                Padding = new(Theme.Space.Inside, Theme.Space.Inside, 18, Theme.Space.BetweenBlocks),
                Spacing = 12,
                ExpandsWidth = true,
            }
        );
        // Lets the section itself grow in its parent; the same setting on the content column
        // passes that height on to it and not to the header.
        Components.Add(new LayoutElement { FlexibleHeight = 1 });
        Children.Add(header);
        Children.Add(content);
    }

    /// <summary>
    /// The inner column's list, so that what an initializer adds lands below the header and not
    /// beside it.
    /// </summary>
    public ChildList Content => content.Children;

    /// <summary>How many there are.</summary>
    public int Count
    {
        // Zero or less clears the text, so an empty section shows no number.
        set => header.Count.Text = value > 0 ? value.ToString(CultureInfo.InvariantCulture) : "";
    }

    /// <summary>Explains what these things are.</summary>
    public GenericButton AddInfo(Action clicked)
    {
        var info = new IconButton("Info", "info")
        {
            Surface = new(SKColors.Transparent, Theme.Mist),
            IconSize = Theme.IconSize.Small,
            Width = InfoSize,
            Height = InfoSize,
            Clicked = { clicked },
        };
        header.Children.Add(info);
        // Adding puts the button last; this moves it to the third place among the header's
        // children, so it depends on their order.
        info.Object.SiblingIndex = 2;
        return info;
    }

    /// <summary>Leads to all of them.</summary>
    public GenericButton AddLink(string name, string term, Action clicked)
    {
        var link = new GenericButton(name)
        {
            Surface = new(SKColors.Transparent, Theme.Brass),
            Type = Theme.Title3,
            Term = term,
            Height = HeaderHeight,
            Padding = default,
            Spacing = 12,
            Clicked = { clicked },
        };
        link.Children.Add(new Icon("arrow-right", Theme.Brass, 32, "Arrow"));
        // Goes to the header's End, unlike the info button, which is a direct child.
        header.End.Add(link);
        return link;
    }
}
