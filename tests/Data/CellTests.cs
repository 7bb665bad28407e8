/*
 * Calls the cell conversions of CustomerGenCsv by name and compares their results as JSON. A cell
 * that cannot be read has one of two outcomes: an error in the log and a default value, or an
 * exception. The errors are counted in the list that DataTest fills.
 */
using System.Reflection;
using System.Text.Json;
using Pellack.Customer;

namespace Brimwold.Data.Tests;

[Collection("Data")]
public sealed class CellTests : DataTest
{
    /// <summary>
    /// System.Text.Json leaves public fields out by default; with them, a vector shows its numbers.
    /// </summary>
    static readonly JsonSerializerOptions Json = new() { IncludeFields = true };

    /// <summary>
    /// A bad part empties a whole int array, while a float array keeps 1 and puts 0 for the others,
    /// with one error for both. A vector takes its second number as Z, keeps Y at 0 and drops a
    /// third. 3000000000 is beyond the range of an int.
    /// </summary>
    [Theory]
    [InlineData("ToInt", " 12 ", "12")]
    [InlineData("ToInt", " ", "0")]
    [InlineData("ToInt", "abc", "0", 1)]
    [InlineData("ToInt", "3000000000", "0", 1)]
    [InlineData("ToFloat", "-1.5e1", "-15")]
    [InlineData("ToFloat", " ", "0", 1)]
    [InlineData("ToBool", "FALSE", "false")]
    [InlineData("ToBool", "2", "true")]
    [InlineData("ToBool", "yes", "false", 1)]
    [InlineData("ToIntArray", "1|x|3", "[]", 1)]
    [InlineData("ToFloatArray", "1||x", "[1,0,0]", 1)]
    [InlineData("ToStringArray", "a|b|", """["a","b",""]""")]
    [InlineData("ToListIntArray", "1,100|2,50", "[[1,100],[2,50]]")]
    [InlineData("ToVector3Array", "1.5,2|3,4,5", """[{"X":1.5,"Y":0,"Z":2},{"X":3,"Y":0,"Z":4}]""")]
    [InlineData("ToJObject", "{“Ap“:5,\"A\":1}", """{"Ap":5,"A":1}""")]
    [InlineData("ToJObjects", "", "[]")]
    public void CellsAreRead(string conversion, string cell, string value, int errors = 0)
    {
        Assert.Equal(value, JsonSerializer.Serialize(Convert(conversion, cell), Json));
        Assert.Equal(errors, Errors.Count);
    }

    [Theory]
    [InlineData("ToListIntArray", "1,2|")]
    [InlineData("ToBoolArray", "true|1")]
    [InlineData("ToVector3Array", "1")]
    [InlineData("ToInt2Array", "1|2_3")]
    [InlineData("ToJObject", "[1]")]
    [InlineData("ToJObject", """{"Ap":1,"Ap":2}""")]
    [InlineData("ToJObjects", "{}|")]
    public void WhatMakesNoSenseEndsTheLoad(string conversion, string cell) => Assert.ThrowsAny<Exception>(() => Convert(conversion, cell));

    /// <summary>
    /// The parameter list picks the overload that takes one string. DoNotWrapExceptions lets the
    /// conversion's own exception through instead of a TargetInvocationException.
    /// </summary>
    static object? Convert(string conversion, string cell) =>
        typeof(CustomerGenCsv).GetMethod(conversion, BindingFlags.Public | BindingFlags.Static | BindingFlags.DoNotWrapExceptions, [typeof(string)])!
            .Invoke(null, BindingFlags.DoNotWrapExceptions, null, [cell], null);
}
