/*
 * Runs a small document through readSkillXml and L_Skill.analyze, then checks how the shared
 * skillStorage replaces and removes lasting placements.
 */
import { expect, it } from 'vitest';
import { L_Skill } from './L_Skill';
import { readSkillXml } from './readSkillXml';
import { skillStorage } from './skillStorage';

/**
 * The commented-out skill must not become an element, and the > inside the quoted name must not
 * end the tag. The attribute analyze has the name of a method, which has to survive parsing.
 */
const XML = `<?xml version="1.0"?><skills><!-- <skill id="1"/> -->
  <skill id="7" level="3" a="5" d="10" cd="1000,2000,3000" name="a > b &amp; c" analyze="no">
    <desc><![CDATA[[b]Burns[/b]]]></desc>
    <f s="1" r="2000" n="8"/><f s='3' r='5' d='40'></f><f2 s="1" r="9"/>
  </skill></skills>`;

it('reads a skill of the document', () => {
  const [element, ...others] = readSkillXml(XML).children;
  const skill = new L_Skill();
  skill.analyze(element!);
  expect(others).toEqual([]);
  expect(skill).toMatchObject({ id: 7, name: 'a > b & c', desc: '<b>Burns</b>', exDesc: '' });
  expect(skill.analyze).toBeTypeOf('function');
  expect([-1, 0, 2, 4].map((level) => skill.getCd(level))).toEqual([3000, 0, 2000, Number.NaN]);
  // Evaluated from left to right: the first cost is read before the flags are set and is 0, the
  // second is 5 * (3 - 1) + 10 = 20.
  expect([skill.getCostMp(), Object.assign(skill, { isMine: true, isOpen: true }).getCostMp()]).toEqual([0, 20]);
  expect([skill.getRes(0, 3).d, skill.getRes(2, 1).r, skill.getRes(0, 4).isEmpty()]).toEqual([40, 9, true]);
  expect([0, 3, 6].map((dir) => skill.getRes(0, 1).getResourceID(dir))).toEqual([2007, 2003, 2005]);
});

it('stores one lasting placement for each uid and attacker', () => {
  const store = skillStorage.I;
  const place = (holder: number, time: number) => store.pushStorage(holder, 8601, 0, 0, time, 1, 1, 12, 345);
  place(1, -3);
  place(2, -3);
  // Uid 12 and attacker 345 give the id 12345, so the second holder replaces the first.
  expect(store.xlSkillEff.map(({ id, targetid }) => [id, targetid])).toEqual([['12345', 2]]);
  place(2, -999);
  expect(store.xlSkillEff).toEqual([]);
});
