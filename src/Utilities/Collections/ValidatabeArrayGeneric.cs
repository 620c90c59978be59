using System.Collections;

namespace Tarnwick.Utils;

/// <summary>Slots whose elements keep their index for life. Freed slots are used again, the lowest first.</summary>
public abstract partial class ValidatabeArrayGeneric<T> : IGotReadOnlyName, IGotCount, IEnumerable<T>
{
    private const int FirstLength = 8;

    private T[] _array = [];
    private bool[] _valid = [];
    private int _validatedCount;

    /// <summary>Every vacant slot lies here or above.</summary>
    private int _firstVacantElement;

    /// <summary>Every valid slot lies here or below.</summary>
    private int _lastValidElement;

    /// <summary>Valid and vacant slots together.</summary>
    public int Length => _array.Length;

    /// <summary>Reads and writes a slot without regard to its validity.</summary>
    public T this[int index] { get => _array[index]; set => _array[index] = value; }

    public bool IsValid(int index) => _valid.TryGet(index);

    /// <summary>Makes the lowest vacant slot valid.</summary>
    public T Create(out int createdIndex)
    {
        createdIndex = Array.IndexOf(_valid, false, _firstVacantElement);
        if (createdIndex < 0)
        {
            createdIndex = Length;
            Array.Resize(ref _array, Math.Max(FirstLength, Length * 2));
            Array.Resize(ref _valid, Length);
        }

        _validatedCount++;
        _firstVacantElement = createdIndex + 1;
        _lastValidElement = Math.Max(_lastValidElement, createdIndex);
        _valid[createdIndex] = true;
        try
        {
            return _array[createdIndex] = Revalidate(createdIndex);
        }
        catch
        {
            TryDestroy(createdIndex);
            throw;
        }
    }

    /// <summary>Vacates a slot, whose element stays where it is; false when the slot was vacant.</summary>
    public bool TryDestroy(int index)
    {
        if (!IsValid(index)) return false;

        _validatedCount--;
        _valid[index] = false;
        _firstVacantElement = Math.Min(_firstVacantElement, index);
        while (_lastValidElement >= 0 && !_valid[_lastValidElement]) _lastValidElement--;
        return true;
    }

    public int GetCount() => _validatedCount;

    public string GetReadOnlyName() => $"{typeof(T).ToDuvoStringType()} Array [{_validatedCount}]";

    /// <summary>The valid elements in order. Those created above the last one during the enumeration are left out.</summary>
    public IEnumerator<T> GetEnumerator() => ValidElements(_lastValidElement);

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The element for a slot that has just become valid. The slot may still hold an earlier one.</summary>
    protected abstract T Revalidate(int index);

    private IEnumerator<T> ValidElements(int last)
    {
        for (var index = 0; index <= last; index++)
        {
            if (IsValid(index)) yield return _array[index];
        }
    }
}
