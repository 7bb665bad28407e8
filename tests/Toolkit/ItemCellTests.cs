/*
 * Checks the count text, equipment level and clicks of an item cell made from the Item_Default
 * layout. UIItemCtrl takes the data and clicks, while the UIItem on the same node shows the
 * result, so the test sets one and reads the other.
 */
namespace Brimwold.Toolkit.Tests;

public sealed class ItemCellTests : WidgetTest
{
    const int Pattern = 31, OrangeRevolver = 3010108;

    [Fact]
    public void A_list_writes_how_many_there_are_of_a_stack_and_takes_no_clicks_once_it_is_closed()
    {
        var list = Make<UIItemCtrl>("Item/Item_Default");
        var item = list.Get<UIItem>()!;
        int clicks = 0;
        list.onClick += (_, _, _) => clicks++;
        // MissOne hides a count of 1 only, ShowAll writes even 1, and MissAll hides the count
        // altogether.
        foreach (var (type, count, text) in new[]
        {
            (UIItem.CountShowType.MissOne, 1, ""), (UIItem.CountShowType.MissOne, 2, "2"), (UIItem.CountShowType.ShowAll, 1, "1"), (UIItem.CountShowType.MissAll, 5, ""),
        })
        {
            item.SetCountShowType(type);
            list.SetData(new ItemData(Pattern, count));
            list.OnInit();
            Assert.Equal(text, item.m_countTxt!.Value);
        }
        item.SetCountShowType(UIItem.CountShowType.MissOne);
        // The data is still the stack of 5 from the last round, so the text becomes 15.
        list.SetMultiple(3);
        Assert.Equal("15", item.m_countTxt!.Value);

        list.SetData(new ItemData(OrangeRevolver, 1), 12);
        Assert.Equal("Lv.12", item.m_equipNode!.GetBelow<UIItemEquip>()!.Text_Level.Value);
        list.SetData(new ItemData(OrangeRevolver, 1));
        Assert.False(item.m_equipNode.Active);

        Tap(list.Node);
        Steps(40);
        // After this the second tap must go unheard, leaving clicks at 1.
        list.OnDeInit();
        Tap(list.Node);
        Steps(3);
        Assert.Equal(1, clicks);
        Assert.Empty(Errors);
    }
}
