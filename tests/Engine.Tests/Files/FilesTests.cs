/*
 * Runs DataFolder and Preferences on a disk in memory, whose Fault hook decides for each piece of
 * work whether it fails. The tests check what is left in the folder after failures, leftovers and
 * damage. A second Preferences on the same folder plays the part of a restart, since it knows just
 * what was saved.
 */
namespace Quorzel.Engine.Tests;

public class FilesTests
{
    readonly MemoryDisk disk = new();
    readonly DataFolder folder;

    public FilesTests() => folder = new DataFolder(disk, "/data");

    [Theory]
    [InlineData(DiskWork.Write)]
    [InlineData(DiskWork.Move)]
    public void A_failed_write_leaves_the_old_content(DiskWork failing)
    {
        folder.Write("save", "old"u8);
        // Set after the old content is written, so just the second write fails. Reading is another
        // kind of work and still goes through.
        disk.Fault = (work, _) => work == failing ? new IOException("disk full") : null;
        Assert.Throws<IOException>(() => folder.Write("save", "new"u8));
        Assert.Equal("old"u8, folder.Read("save")!);
        // The failed attempt must leave no partial file behind either.
        Assert.Equal(["save"], folder.List());
    }

    /// <summary>Process 1 always runs.</summary>
    [Fact]
    public void What_other_programs_are_writing_is_left_alone_and_what_killed_ones_have_left_goes()
    {
        // The number in the name is that of the writing process. Number 999999999 counts as not
        // running, and a name without a number has no owner, so both go at the next write.
        foreach (var name in new[] { "save.1.new", "save.999999999.new", "save.new" })
            disk.Write("/data/" + name, "part"u8, false);
        folder.Write("save", "whole"u8);
        Assert.Equal(["save", "save.1.new"], disk.List("/data").Order());
    }

    [Fact]
    public void Preferences_come_back_after_a_restart()
    {
        var preferences = new Preferences(folder);
        preferences.Set("name", "هدى");
        preferences.Set("count", 3);
        preferences.Save();
        // Comes after Save, so it stays in memory and the restart must not find it.
        preferences.Set("unsaved", "gone");

        var again = new Preferences(folder);
        Assert.Equal("هدى", again.GetText("name"));
        Assert.Equal(3, again.GetNumber("count"));
        Assert.Equal("none", again.GetText("unsaved", "none"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("\u0001garbage")]
    [InlineData("[1]")]
    [InlineData("{\"key\":null}")]
    public void Damaged_preferences_are_set_aside(string content)
    {
        using var host = new TestHost(10, 10);
        folder.Write("preferences.json", System.Text.Encoding.UTF8.GetBytes(content));
        var preferences = new Preferences(folder);
        preferences.Set("key", "value");
        preferences.Save();
        Assert.Equal("value", new Preferences(folder).GetText("key"));
        // One file holds the new preferences, the other the damaged content.
        Assert.Equal(2, folder.List().Count());
    }

    [Fact]
    public void Unreadable_preferences_are_kept_beside_the_new_ones()
    {
        using var host = new TestHost(10, 10);
        folder.Write("preferences.json", "{\"old\":\"1\"}"u8);
        // Reading fails while the constructor runs. The fault is lifted before Save, which has to
        // keep the old file under another name and write the new one.
        disk.Fault = (work, _) => work == DiskWork.Read ? new UnauthorizedAccessException() : null;
        var preferences = new Preferences(folder);
        disk.Fault = null;
        preferences.Set("new", "2");
        preferences.Save();
        Assert.Contains("preferences.json.damaged", folder.List());
    }
}
