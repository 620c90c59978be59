namespace Oxa.IsActiveInShop;

public sealed partial record ActiveInShopPrototype : IDUVO
{
    void IDUVO.Inspect()
    {
        $"Type: {Type}".DuvoLabel().Nl();
        $"TriggerType: {TriggerType}".DuvoLabel().Nl();
        $"TriggerValue: {TriggerValue}".DuvoLabel().Nl();
        $"Value: {Value}".DuvoLabel().Nl();
        $"ID: {ID}".DuvoLabel().Nl();
    }
}
